import type { UpgradeTemp } from "@/core/config/rows";
import { PortraitPart } from "@/role/personalize/protocol";

/** The master type of the emoticons in the upgrade table. */
export const EMOTICONS = PortraitPart.Emoticon;

/** The category of those that nobles may send, from the grade in `p1` on. */
export const NOBLE_EMOTICONS = 134;

export const nobleGradeOf = ({ p4, p1 }: UpgradeTemp): number => (Number(p4) === NOBLE_EMOTICONS ? Number(p1) : 0);

const CODE = /^#e(\d+)#$/;

/** A whole line that stands for an emoticon. */
export const emoticonCode = (sonType: number): string => `#e${sonType}#`;

/** The emoticon that a line is meant to be, if it is such a code. */
export function readEmoticon(text: string): number | undefined {
  const sonType = CODE.exec(text)?.[1];
  return sonType ? Number(sonType) : undefined;
}

const CODES = /^(?:#e\d+#)+$/;

/** The emoticons of a line that consists of nothing else; none for a line of words. */
export function readEmoticons(text: string): number[] {
  return CODES.test(text) ? [...text.matchAll(/\d+/g)].map(([sonType]) => Number(sonType)) : [];
}
