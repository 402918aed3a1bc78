type Same<A, B> = (<X>() => X extends A ? 1 : 2) extends <X>() => X extends B ? 1 : 2 ? true : false;

type Settable<T, Key extends keyof T> = T[Key] extends (...args: never) => unknown
  ? never
  : Same<Pick<T, Key>, Readonly<Pick<T, Key>>> extends true
    ? never
    : Key;

/** Any of an object's properties that can be assigned. */
export type Props<T> = { [Key in keyof T as Settable<T, Key>]?: T[Key] };
