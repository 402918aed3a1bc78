import type { Player } from "@sandbox/server/runtime";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { RobotPayload } from "@/pve/campaign/robots";
import { attributesOf, powerOf, withoutZeros } from "../core/player/power";
import { capOf, cardOf, personById } from "../social/people/people";
import { copiedCompanions, fieldedCompanions } from "./copiedCompanions";
import { copiedTreasures } from "./copiedTreasures";

/** Beside the player's power: the least that a copy fights with, and how much more the strongest have. */
const FAIR_POWER = { least: 0.35, excess: 0.08 };
/** Beside the copy's own attributes, as the player's companions have grown further. */
const COMPANIONS_SHARE = 1.3;

/** What a person's copy fights with, so that nobody is out of reach. `most` is beside the player's power. */
export function fairPower(player: Player, cap: number, most = Number.POSITIVE_INFINITY): number {
  const own = powerOf(player);
  const ratio = cap / Math.max(1, own);
  const fair = ratio > 1 ? 1 + FAIR_POWER.excess * (1 - 1 / ratio) : Math.max(FAIR_POWER.least, ratio);
  return Math.round(own * Math.min(most, fair));
}

/**
 * The copy of a person that a player fights: it has the player's own attributes, scaled to a power. Screens show the
 * power that the person has everywhere else.
 */
export function copyOf(player: Player, id: number, strength: number): RobotPayload & { id: number } {
  const { attrcap, ...attrs } = attributesOf(player);
  const person = personById(player.world, id);
  const share = strength / Math.max(1, attrcap);
  const attrsAt = (scale: number): AttrValues =>
    Object.fromEntries(Object.entries(withoutZeros(attrs)).map(([key, value]) => [key, Math.round(value * scale)]));
  const companions = fieldedCompanions(person);
  // Together they strike as hard as the player's, however many those are.
  const evenShare = fieldedCompanions(player).length / Math.max(1, companions.length);
  const skgms = copiedCompanions(companions, attrsAt(COMPANIONS_SHARE * evenShare * share));
  return { ...cardOf(person), id, attr: attrsAt(share), skgms, skill: copiedTreasures(person) };
}

/** A copy that is as strong as the person, within reason. `most` is for modes whose lower places are to be easier. */
export const fairCopyOf = (player: Player, id: number, most?: number) =>
  copyOf(player, id, fairPower(player, capOf(personById(player.world, id)), most));
