import { CommonPush } from "@/core/common/protocol";
import { mailTextKey } from "@/social/mail/protocol";
import { isResident, type Person } from "../people/people";
import { type Letter, sendMail } from "./mail";

/** Tells a player what somebody else has decided about him: at once if he is there, else in a letter. */
export function breakNews(person: Person, letter: Letter, shownAs: "tip" | "alert"): void {
  if (isResident(person)) return;
  const { key, args } = letter;
  if (person.online) person.push(CommonPush[shownAs], { key: mailTextKey(key), args });
  else sendMail(person, letter);
}
