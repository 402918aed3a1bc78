import { defineServerFeature } from "@sandbox/server/runtime";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { equipmentLook } from "@/core/goods/equipmentLook";
import type { PlayerModel } from "@/core/player/protocol";
import { isResident } from "../people/people";
import type { Resident } from "../people/Resident";
import { equipmentOf } from "./equipment";
import { growthOf } from "./growth";

/** The parts of a figure that a person's card tells. */
const PARTS = ["b", "w", "wing", "mask", "m"];
/** So many of those who could wear a card on a part do. */
const SHARE_OF_DRESSY = 0.5;

/** The last that was worked out for each resident, as lists of people ask all the time. */
const armour = new Map<number, { level: number; rebirth: number; look: PlayerModel }>();

function armourOf(resident: Resident): PlayerModel {
  const { level, rebirth } = resident.progress;
  const known = armour.get(resident.id);
  if (known?.level === level && known.rebirth === rebirth) return known.look;
  const look = equipmentLook((equipmentOf(resident) ?? []).map(({ tid }) => tid));
  armour.set(resident.id, { level, rebirth, look });
  return look;
}

/** A resident wears what his profile lists: his equipment, and some of the cards that he has gained. */
function figureOf(resident: Resident): PlayerModel {
  const cards = resident.world.features.having("cardSystem").flatMap(({ cardSystem }) => {
    const { name, look, types } = cardSystem;
    const chance = resident.chance(`look ${name}`);
    if (!look.wornAs || !PARTS.includes(look.wornAs) || chance.next() > SHARE_OF_DRESSY) return [];
    const card = chance.pick(rowsOf(types.card).slice(0, growthOf(resident, cardSystem).cards));
    return card?.modulstr ? [[look.wornAs, card.modulstr] as const] : [];
  });
  return { ...armourOf(resident), ...Object.fromEntries(cards) };
}

export default defineServerFeature({
  personCard: (person) => (isResident(person) ? figureOf(person) : {}),
});
