/*
 * Sets hasSchool after the spread, so it wins over the caller's value.
 */
import type { ComponentProps } from 'react';
import { SchoolNetworkRowItems } from './SchoolNetworkRowItems';

export const WiderNetworkRowItems = (row: ComponentProps<typeof SchoolNetworkRowItems>) => <SchoolNetworkRowItems {...row} hasSchool />;
