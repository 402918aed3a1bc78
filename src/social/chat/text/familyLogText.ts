import { Language } from "@/core/text/Language";
import { escapeMarkup } from "@/engine";

/** What has happened in the guild: a ready text, or the kind of event and up to four values. */
export interface FamilyLogEntry {
  txt?: string;
  jt?: number;
  params?: readonly (string | number)[];
}

const MOST_VALUES = 4;

export function getFamilyItemString({ jt = 0, params = [] }: FamilyLogEntry): string {
  const values = params.length <= MOST_VALUES ? params : [];
  return Language.getString(`chatfamilyitem${jt}`, ...values.map((value) => escapeMarkup(String(value))));
}
