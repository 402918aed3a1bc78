import { defineServerFeature, type Player, sessionMemory, when } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { MapPush } from "@/world/map/protocol";
import { mapLeft } from "../world/maps";
import { revived } from "../world/sharedMaps";

/** What helps the player for the whole of the present fight. */
const given = sessionMemory(() => ({ buffs: [] as number[] }));

export const hasFightBuff = (player: Player, buff: number): boolean => given.of(player).buffs.includes(buff);

/** What they add to the player's attributes: his client knows by itself, but the server works out the blows he takes. */
export const fightBuffAttrs = (player: Player) =>
  given.of(player).buffs.map((id) => TemplateManager.getAttriTempsById(TemplateManager.getBuffTempById(id)?.attrid));

export function giveFightBuffs(player: Player, buffs: readonly number[]): void {
  given.of(player).buffs.push(...buffs);
  putOn(player, buffs);
}

function putOn(player: Player, buffs: readonly number[]): void {
  if (buffs.length === 0) return;
  player.push(
    MapPush.buffs,
    buffs.map((buff) => ({ id: player.id, buff, caster: player.id })),
  );
}

export default defineServerFeature({
  listeners: [
    // Whoever falls loses all his buffs.
    when(revived, (player) => putOn(player, given.of(player).buffs)),
    when(mapLeft, (player) => given.reset(player)),
  ],
});
