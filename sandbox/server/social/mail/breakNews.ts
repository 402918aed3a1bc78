import type { Player } from "@sandbox/server/runtime";
import { CommonPush } from "@/core/common/protocol";
import { mailTextKey } from "@/social/mail/protocol";
import { isResident, type Person } from "../people/people";
import { type Letter, sendMail } from "./mail";

/**
 * Tells a player what has happened to him without his doing, such as what somebody else has decided: at once if he is
 * there, else in a letter.
 * @param shownAs How the letter's text is shown to whoever is there, or what tells him in its place.
 */
export function breakNews(person: Person, letter: Letter, shownAs: "tip" | "alert" | ((player: Player) => void)): void {
  if (isResident(person)) return;
  const { key, args } = letter;
  if (!person.listening) sendMail(person, letter);
  else if (typeof shownAs === "function") shownAs(person);
  else person.push(CommonPush[shownAs], { key: mailTextKey(key), args });
}
