import { type Fields, type Kind, text, type Values } from '../records/record';

/** A parameter that is never written into the address or the history, such as a password. */
export const secretText: Kind<string> & { isSecret?: true } = { ...text, isSecret: true };

type Optional<T> = Kind<T> & { isOptional: true };

/** A parameter that need not be given; the screen gets its default then. */
export const optional = <T>(kind: Kind<T>): Optional<T> => ({ ...kind, isOptional: true });

/** Where a screen's way back leads. Where nothing was open before, the first of the names takes the screen's place. */
export interface WayBack<Name extends string> {
  names: Name[];
  isToPrevious: boolean;
}

/** Back to wherever somebody has come from. */
export const previousOr = <Name extends string>(name: Name): WayBack<Name> => ({ names: [name], isToPrevious: true });
/** Back to the latest visit of one of these, past whatever came after it. */
export const latest = <Name extends string>(...names: Name[]): WayBack<Name> => ({ names, isToPrevious: false });

interface Traits<Name extends string> {
  /** The name by which the analytics know it: its own and "Screen", unless another is stated. With `null` they don't hear of it. */
  reportedAs?: string | null;
  back?: WayBack<Name>;
  /** Whoever pulls at its content has it asked for anew. */
  canBePulled?: boolean;
}

/** Who may enter a screen, the parameters that its address takes, and what its frame needs to know. `Name` is that of a screen on its way back. */
export interface Screen<F extends Fields = Fields, Name extends string = string> extends Traits<Name> {
  admits: 'members' | 'guests' | 'everybody';
  parameters: F;
}

const admitting =
  (admits: Screen['admits']) =>
  <F extends Fields = Record<never, never>, Name extends string = never>(
    traits: Traits<Name> = {},
    parameters = {} as F,
  ): Screen<NoInfer<F>, NoInfer<Name>> => ({
    admits,
    parameters,
    ...traits,
  });

/** For screens that make no sense to anybody but a signed-in member. */
export const forMembers = admitting('members');
/** For screens that lead to being a signed-in member. */
export const forGuests = admitting('guests');
export const forEverybody = admitting('everybody');

/** What the component of a screen gets. */
export type PropsOf<S extends Screen> = Values<S['parameters']>;

type OptionalNames<F extends Fields> = { [Name in keyof F]: F[Name] extends Optional<unknown> ? Name : never }[keyof F];
type GivenTo<F extends Fields> = Omit<Values<F>, OptionalNames<F>> & Partial<Pick<Values<F>, OptionalNames<F>>>;

/** What whoever opens a screen has to tell it. */
export type ParametersOf<S extends Screen> = keyof S['parameters'] extends never
  ? []
  : keyof S['parameters'] extends OptionalNames<S['parameters']>
    ? [parameters?: GivenTo<S['parameters']>]
    : [parameters: GivenTo<S['parameters']>];
