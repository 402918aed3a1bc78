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
/** So many care too little for a system to wear its cards. Who leads its list is not among them. */
const SHARE_OF_PLAIN = 0.5;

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

/** By the residents of one transaction. At midnight dozens of lists close, and most name the same people. */
const figures = new WeakMap<Resident, PlayerModel>();

function figureOf(resident: Resident): PlayerModel {
  const figure = figures.get(resident) ?? dress(resident);
  figures.set(resident, figure);
  return figure;
}

/** A resident wears what his profile lists: his equipment, and some of the cards that he has gained. */
function dress(resident: Resident): PlayerModel {
  const cards = resident.world.features.having("cardSystem").flatMap(({ cardSystem }) => {
    const { name, look, types } = cardSystem;
    if (!look.wornAs || !PARTS.includes(look.wornAs) || resident.chance(name).next() < SHARE_OF_PLAIN) return [];
    const card = resident
      .chance(`look ${name}`)
      .pick(rowsOf(types.card).slice(0, growthOf(resident, cardSystem).cards));
    return card?.modulstr ? [[look.wornAs, card.modulstr] as const] : [];
  });
  return { ...armourOf(resident), ...Object.fromEntries(cards) };
}

export default defineServerFeature({
  personCard: (person) => (isResident(person) ? figureOf(person) : {}),
});
