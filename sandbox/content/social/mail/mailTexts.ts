import { mailTextKey, mailTitleKey } from "@/social/mail/protocol";

/** The `texts` of some kinds of mail: the title and the letter of each. */
export function mailTexts(letters: Record<string, readonly [title: string, text: string]>): Record<string, string> {
  return Object.fromEntries(
    Object.entries(letters).flatMap(([key, [title, text]]) => [
      [mailTitleKey(key), title],
      [mailTextKey(key), text],
    ]),
  );
}
