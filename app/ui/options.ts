/** One of the things that a picker offers. */
export interface SelectOption {
  Code: string;
  Value: string;
}

/** False for the codes of a first option "Select", and of no option at all. */
export const isChoice = (code: string) => code !== '0' && code !== '';
