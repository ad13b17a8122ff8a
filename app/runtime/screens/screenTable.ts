import { type Fields, type Kind, text, type Values } from '../records/record';

/** A parameter that never appears in the address or the history, such as a password. */
export const secretText: Kind<string> & { isSecret?: true } = { ...text, isSecret: true };

type Optional<T> = Kind<T> & { isOptional: true };

/** An optional parameter. If it is missing, the screen gets its default. */
export const optional = <T>(kind: Kind<T>): Optional<T> => ({ ...kind, isOptional: true });

/** Where "back" leads. If there is no earlier screen, the first of the names replaces the current one. */
export interface WayBack<Name extends string> {
  names: Name[];
  isToPrevious: boolean;
}

/** Back to the screen that the user came from. */
export const previousOr = <Name extends string>(name: Name): WayBack<Name> => ({ names: [name], isToPrevious: true });
/** Back to the last visit of one of these screens, skipping everything after it. */
export const latest = <Name extends string>(...names: Name[]): WayBack<Name> => ({ names, isToPrevious: false });

interface Traits<Name extends string> {
  /** The screen's name in analytics, if it isn't its own name plus "Screen"; `null` to leave it out. */
  reportedAs?: string | null;
  back?: WayBack<Name>;
  /** The tab that the screen belongs to, counted from 1, or 0 if it belongs to none. Without it, the screen has no tabs at the bottom. */
  ActiveItem?: number;
  /** Whether its content can be refreshed by pulling. */
  canBePulled?: boolean;
}

/** A screen's parameters, the people who may open it, and the details for its frame. `Name` is a screen that "back" can lead to. */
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

/** For screens that need a signed-in member. */
export const forMembers = admitting('members');
/** For screens that lead to signing in or registering. */
export const forGuests = admitting('guests');
export const forEverybody = admitting('everybody');

/** The props of a screen's component. */
export type PropsOf<S extends Screen> = Values<S['parameters']>;

type OptionalNames<F extends Fields> = { [Name in keyof F]: F[Name] extends Optional<unknown> ? Name : never }[keyof F];
type GivenTo<F extends Fields> = Omit<Values<F>, OptionalNames<F>> & Partial<Pick<Values<F>, OptionalNames<F>>>;

/** The parameters that must be passed to open a screen. */
export type ParametersOf<S extends Screen> = keyof S['parameters'] extends never
  ? []
  : keyof S['parameters'] extends OptionalNames<S['parameters']>
    ? [parameters?: GivenTo<S['parameters']>]
    : [parameters: GivenTo<S['parameters']>];
