import type { Row, Text } from './text';

export interface Command {
  /** Such as "<id>", or "[id]" if the parameter is optional. */
  parameters?: string[];
  does: string;
  run(...given: string[]): Row[] | Text | Promise<Row[] | Text>;
}
