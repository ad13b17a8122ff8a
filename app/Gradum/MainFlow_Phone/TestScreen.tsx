import { Layout } from '../Common/Layout';

export const TestScreen = () => <Layout Title="Test">{null}</Layout>;
