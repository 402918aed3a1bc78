/*
 * Describes the boss fight that a beaten company of opponents earns the player. admit checks that
 * a demon waits, boss fits the foe to the player, and a victory brings goods and then, in settle,
 * uses up one demon and adds score.
 */
import { found, MINUTE } from "@sandbox/server/runtime";
import { DEMON_GOODS } from "@/fairy/wandering/rules";
import { guardOf } from "@/pve/modes/floors/rules";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { powerOf } from "../../core/player/power";
import { profileOf } from "../../core/player/profile";
import { foeAtPower } from "../../social/people/progress";
import { refuseEntry } from "../../world/maps";
import { roadPrize } from "../road";
import { addScore, sendInfo, wandering } from "./info";

const DEMON_SCORE = 40;
/** Beside a chapter's boss. */
const DEMON_STRENGTH = { lifeScale: 0.65, atkScale: 0.6 };

export const demon: BossMode = {
  timeLimit: MINUTE,
  speaksFirst: true,
  admit(player) {
    if (!wandering.of(player).demon) refuseEntry("no demon waits");
  },
  boss(player, mapId) {
    const look = found(guardOf(profileOf(player).chapter), "no demon to lend");
    // The spread order matters: strength, id and chapter replace whatever the guard brings along
    // under those names.
    return { ...look, ...DEMON_STRENGTH, id: mapId, chapter: foeAtPower(powerOf(player)) };
  },
  rewards: (player, { won }) => (won ? roadPrize(player, DEMON_GOODS) : []),
  settle(player, { won }) {
    // A defeat leaves the demon count alone, so the player may try again.
    if (!won) return;
    wandering.of(player).demon--;
    addScore(player, DEMON_SCORE);
    sendInfo(player);
  },
};
