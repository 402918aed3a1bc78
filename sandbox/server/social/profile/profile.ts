/*
 * Answers a request for somebody's profile. The person's card is the base, and each feature with a
 * `profile` hook adds its part, so a new section needs no change here. The reply is pushed to the
 * player who asked.
 */
import { arg, defineServerFeature, ensure, on, type Player } from "@sandbox/server/runtime";
import { godPowerAttrs } from "@/cultivation/turnup/rules/rebirth";
import type { OtherPlayerInfo } from "@/social/profile/OtherPlayerVo";
import { ProfilePush, ProfileRequest } from "@/social/profile/protocol";
import { attributesOf } from "../../core/player/power";
import { cardOf, isResident, type Person, personById } from "../people/people";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** What this feature tells of a person to whoever opens the profile. */
    profile?(person: Person): Partial<OtherPlayerInfo>;
  }
}

const MAX_ID_LENGTH = 12;

function profileOf(person: Person): OtherPlayerInfo {
  const told = person.world.features.having("profile").map((feature) => feature.profile(person));
  // Whatever is told later replaces the same key from before, the card's included.
  return Object.assign(cardOf(person), ...told);
}

function tell(player: Player, uidText: string): void {
  const uid = Number(uidText);
  // Text that is no number becomes NaN and is refused here, before the lookup.
  ensure(Number.isSafeInteger(uid), "no id");
  player.push(ProfilePush.info, { uid, player: profileOf(personById(player.world, uid)) });
}

export function godForceOf(person: Person): number {
  // A resident's comes from his rebirth grade alone. Where no attributes are found it is 0.
  const attrs = isResident(person) ? godPowerAttrs(person.progress.rebirth) : attributesOf(person);
  return attrs?.god_force ?? 0;
}

export default defineServerFeature({
  requests: [on(ProfileRequest.ask, [arg.text(MAX_ID_LENGTH)], tell)],
  profile: (person) => ({ god_force: godForceOf(person) }),
});
