import type { Row, Text } from './text';

/** Something that the operator can do. */
export interface Command {
  /** What stands behind the command's name; what is in square brackets can be left out. */
  parameters?: string[];
  does: string;
  run(...given: string[]): Row[] | Text | Promise<Row[] | Text>;
}
