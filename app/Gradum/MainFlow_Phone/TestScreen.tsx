import { Layout } from '../Common/Layout';

/** A frame with nothing in it. */
export const TestScreen = () => <Layout Title="Test">{null}</Layout>;
