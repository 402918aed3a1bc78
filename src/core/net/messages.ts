declare const payloadType: unique symbol;
declare const argumentTypes: unique symbol;

/** The id of a server push: a plain number that carries the type of its payload. */
export type PushId<Payload = unknown> = number & { readonly [payloadType]: Payload };

/** The id of a request: a plain number that carries the types of its positional arguments. */
export type RequestId<Args extends unknown[] = unknown[]> = number & { readonly [argumentTypes]: Args };

export type PayloadOf<Id> = Id extends PushId<infer Payload> ? Payload : never;

/** Declares a push. Without a type argument it is a bare signal with no payload. */
export function push<Payload = void>(id: number): PushId<Payload> {
  return id as PushId<Payload>;
}

/** Declares a request. Write an empty position as `null`; a union of tuples describes a request with several ops. */
export function request<Args extends unknown[] = []>(id: number): RequestId<Args> {
  return id as RequestId<Args>;
}
