import { defineServerFeature, type World, when } from "@sandbox/server/runtime";
import type { CardId } from "@/advance/shared/rules/lightRules";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import type { Random } from "@/engine/time/random";
import { ChatType } from "@/social/chat/ChatType";
import { ACTIVATION } from "@/social/chat/ChatVO";
import type { ChatLine } from "@/social/chat/protocol";
import { starRaised } from "../../advance/shared/cardOperations";
import type { Person } from "../people/people";
import { say } from "./rooms";
import { senderOf } from "./sender";

/** The quality from which a new card is news to the world. */
const NOTED = 6;
/** The emoticons of the proud. */
const FACES = [14, 16, 17, 30] as const;

const isNoted = ({ qua = 0 }: UpgradeTemp): boolean => qua >= NOTED;

function activation(person: Person, { masType: mt, sonType: st }: CardId): ChatLine {
  const emoji = FACES[st % FACES.length];
  return { ...senderOf(person), op: ChatType.CHANNEL_2, item: { op: ACTIVATION, mt, st, emoji } };
}

/** What the world hears of a resident who has just activated a card. */
export function residentsActivation(world: World, resident: Person, chance: Random): ChatLine | undefined {
  const systems = world.features.list.flatMap(({ cardSystem }) => cardSystem ?? []);
  const card = chance.pick(systems.flatMap(({ types }) => rowsOf(types.card)).filter(isNoted));
  return card && activation(resident, card);
}

export default defineServerFeature({
  listeners: [
    when(starRaised, (player, masType, sonType, star) => {
      const card = rowOf(masType, sonType);
      if (star === 1 && card && isNoted(card)) say(player.world, activation(player, card));
    }),
  ],
});
