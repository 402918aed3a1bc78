import type { Player } from "@sandbox/server/runtime";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { clamp } from "@/engine/math";
import type { RobotPayload } from "@/pve/campaign/robots";
import { attributesOf, powerOf, withoutZeros } from "../core/player/power";
import { cardOf, personById } from "../social/people/people";
import { copiedCompanions, fieldedCompanions } from "./copiedCompanions";
import { copiedTreasures } from "./copiedTreasures";

/** Beside the player's power: a copy fights within these bounds. */
const FAIR_POWER = { least: 0.65, most: 1.1 };
/** Beside the copy's own attributes, as the player's companions have grown further. */
const COMPANIONS_SHARE = 1.3;

export const fairPower = (player: Player, cap: number): number =>
  Math.round(clamp(cap, FAIR_POWER.least * powerOf(player), FAIR_POWER.most * powerOf(player)));

/** The copy of a person that a player fights: it has the player's own attributes, scaled to a power. */
export function copyOf(player: Player, id: number, cap: number): RobotPayload & { id: number } {
  const { attrcap, ...attrs } = attributesOf(player);
  const person = personById(player.world, id);
  const share = cap / Math.max(1, attrcap);
  const attrsAt = (scale: number): AttrValues =>
    Object.fromEntries(Object.entries(withoutZeros(attrs)).map(([key, value]) => [key, Math.round(value * scale)]));
  const companions = fieldedCompanions(person);
  // Together they strike as hard as the player's, however many those are.
  const evenShare = fieldedCompanions(player).length / Math.max(1, companions.length);
  const skgms = copiedCompanions(companions, attrsAt(COMPANIONS_SHARE * evenShare * share));
  return { ...cardOf(person), id, cap, attr: attrsAt(share), skgms, skill: copiedTreasures(person) };
}
