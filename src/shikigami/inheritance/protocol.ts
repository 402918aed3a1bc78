import { push, request } from "@/core/net/messages";

/** The master types of the entries and of their parts. */
export const InheritType = { Entry: 330, Part: 331 } as const;

/** What the keys of the record begin with. */
export const InheritKey = {
  part: (part: number): string => `star_${part}`,
  entry: (key: number | string): string => `grd_${key}`,
  raisedCard: (card: number): string => `utr_${card}`,
} as const;

export const SkgmInheritPush = { info: push<Record<string, number>>(1154) };
export const SkgmInheritRequest = { activate: request<[null, part: number]>(1051) };
