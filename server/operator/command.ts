import type { Row, Text } from './text';

/** A command for the operator. */
export interface Command {
  /** Listed after the command's name. Those in square brackets are optional. */
  parameters?: string[];
  does: string;
  run(...given: string[]): Row[] | Text | Promise<Row[] | Text>;
}
