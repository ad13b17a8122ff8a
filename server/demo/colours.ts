export interface Colours {
  sky: string;
  /** For the sun or the moon, and whatever it lights up. */
  light: string;
  far: string;
  near: string;
  dark: string;
  /** For the one detail that should stand out. */
  spark: string;
}

export const schemes = {
  rose: { sky: '#fbd2e1', light: '#fff4f8', far: '#da0462', near: '#7d0b46', dark: '#4a0f35', spark: '#ffc45c' },
  teal: { sky: '#c8f0ec', light: '#f3fcfb', far: '#3cc9c0', near: '#17808a', dark: '#12505b', spark: '#ff7a9c' },
  blue: { sky: '#dbe7f6', light: '#f8fbff', far: '#7fa6dd', near: '#3a619f', dark: '#233d69', spark: '#ff9a5c' },
  sunset: { sky: '#ffdcab', light: '#fff6e8', far: '#f78fa4', near: '#9a4f8c', dark: '#5d2c59', spark: '#ffe27a' },
  green: { sky: '#e2f1d4', light: '#fbfef6', far: '#8fc56f', near: '#478045', dark: '#284a2b', spark: '#ff8f6b' },
  gold: { sky: '#fdebc4', light: '#fffbf1', far: '#f0b648', near: '#c0682a', dark: '#6d3516', spark: '#da0462' },
  violet: { sky: '#e5dffb', light: '#faf8ff', far: '#a18de6', near: '#5f4db8', dark: '#372b79', spark: '#ffcf66' },
  night: { sky: '#26356b', light: '#fdf1cf', far: '#40589c', near: '#1d2a5a', dark: '#101839', spark: '#ffcf66' },
} satisfies Record<string, Colours>;

export type ColourScheme = keyof typeof schemes;
