// The answers of the login service. Pure: the sandbox's service imports it.
import * as v from "valibot";

/** The `c` of an answer. A name may also be refused with a `NameFault`. */
export const LoginCode = {
  Done: 1,
  NameTaken: 2,
  NameForbidden: 3,
  NoRole: 7,
  ServerClosed: 8,
  NoSuchServer: 9,
  /** The client's own: the service had no server to offer. */
  NoServers: 1006,
  /** The client's own: "name?" brought no usable answer. */
  CreationFailed: 1007,
} as const;

export const ServerState = { Open: 1, Closed: 2 } as const;

/** Services differ in whether they quote their numbers. */
const integer = v.pipe(
  v.union([v.number(), v.string()]),
  v.transform((value) => Number.parseInt(String(value), 10)),
  v.integer(),
);
const code = v.nullish(integer, 0);
const text = v.nullish(v.string(), "");

const serverEntry = v.object({
  id: integer,
  /** The name that players see. */
  an: v.string(),
  /** The number that orders the servers. */
  aid: integer,
  s: v.nullish(integer, ServerState.Open),
  isnew: v.optional(v.unknown()),
});

const serverList = v.pipe(
  v.array(v.nullable(serverEntry)),
  v.transform((entries) => entries.filter((entry) => entry !== null)),
);

const credentials = v.object({
  u: integer,
  k: v.string(),
  chatkey: text,
  cip: v.string(),
  cpt: integer,
  wacts: v.nullish(v.union([v.number(), v.string()])),
  newbie: v.nullish(v.union([integer, v.pipe(v.boolean(), v.transform(Number))]), 0),
  reportdata: v.nullish(v.looseObject({})),
});

export const answers = {
  recent: v.object({ c: code, s: v.nullish(serverList), openid: text, name: text, ct: code }),
  list: serverList,
  /** Of "uid?" and "name?". A success without credentials is no answer at all. */
  account: v.union([
    v.object({ c: v.pipe(integer, v.value(LoginCode.Done)), ...credentials.entries }),
    v.object({ c: v.pipe(code, v.notValue(LoginCode.Done)) }),
  ]),
  notices: v.array(v.object({ title: text, content: text })),
};

export type ServerEntry = v.InferOutput<typeof serverEntry>;
export type Credentials = v.InferOutput<typeof credentials>;
export type RecentAnswer = v.InferOutput<typeof answers.recent>;
export type AccountAnswer = v.InferOutput<typeof answers.account>;
export type Notice = v.InferOutput<typeof answers.notices>[number];

export function isAdmitted(answer: AccountAnswer): answer is AccountAnswer & Credentials {
  return answer.c === LoginCode.Done;
}
