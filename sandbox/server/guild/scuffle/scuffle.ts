/*
 * Opens one arena to all guilds at once and ties it to requests, the rank board, the timer and the
 * hooks. While a scuffle is on, `fields` holds its field under SCUFFLE_MAP with the fighters and
 * the posts; what a player has joined, bought and claimed lies in the record behind `scufflerOf`.
 * `takeTurn` alone creates the field or has it ended, so the handlers here look the field up and
 * refuse when there is none.
 */
import {
  arg,
  DAY,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  type World,
  weekdayOf,
  when,
} from "@sandbox/server/runtime";
import { SCUFFLE_MAP } from "@/guild/scuffle/arena";
import {
  type FighterStat,
  SCUFFLE_SCENE,
  SCUFFLE_SWITCH,
  ScuffleOp,
  ScufflePush,
  ScuffleRequest,
} from "@/guild/scuffle/protocol";
import { SCUFFLE_DAYS, SCUFFLE_RANKS, scuffleSkills } from "@/guild/scuffle/rules";
import { FallFairyRequest } from "@/pve/fallFairy/protocol";
import { WAR_SKILLS } from "@/pvp/battleground/rules";
import { RankType } from "@/social/ranks/RankType";
import { battleOf, type Field, fields } from "../../battle/battleground/Battleground";
import { buyWarSkill, coolWarSkills } from "../../battle/battleground/skills";
import { claimStage } from "../../battle/battleground/stages";
import { refuseWithTip } from "../../core/notices";
import { ensureOpen, isOpen } from "../../core/switches";
import { cardOf, personById } from "../../social/people/people";
import { talliedGuildBoard } from "../../social/ranks/guildBoard";
import { expel, mapLeft, mapOf } from "../../world/maps";
import { ensurePosition, guildChanged } from "../guilds";
import { stageTerms } from "./scuffleEnd";
import { guildStats, scuffleRules, streakOf, tellOfScuffle } from "./scuffleRules";
import { scufflerOf } from "./scufflers";
import { decide, sendInfo, takeTurn, turn } from "./scuffleTurns";

function enter(player: Player): void {
  ensureOpen(player, SCUFFLE_SWITCH);
  const guild = ensurePosition(player);
  const field = fields.get(player.world, SCUFFLE_MAP) ?? refuseWithTip("fs_closed");
  // A row in `fighters` binds a player to the guild he fought for, even if he has changed guilds
  // since. Whoever has no row yet gets his own guild's id and so passes the check below.
  const side = field.fighters[player.id]?.side ?? guild.id;
  if (side !== guild.id) refuseWithTip("fs_other_guild");
  const scuffler = scufflerOf(player);
  // Coming back to the same scuffle skips this, so `cjc` goes up once per scuffle. `scufflerOf`
  // clears `joined` when a new one has begun.
  if (!scuffler.joined) {
    scuffler.joined = true;
    scuffler.cjc++;
    coolWarSkills(player, scuffler, scuffleSkills());
    sendInfo(player);
  }
  player.push(ScufflePush.enter, { mapId: SCUFFLE_MAP });
}

function fieldNow(player: Player): Field {
  // Throws for a player who is in no battle or in one of another scene, so callers may rely on the
  // field without checks of their own.
  const { field } = found(battleOf(player), "not in the arena");
  ensure(field.sceneType === SCUFFLE_SCENE, "in another battle");
  return field;
}

function fighterStats(world: World, field: Field): FighterStat[] {
  const rows = Object.entries(field.fighters).map(([key, { side: c, kills: k, holds: h, score: s }]): FighterStat => {
    const { uid: u, name: n, familyn: fn } = cardOf(personById(world, Number(key)));
    return { u, n, fn, c, buff: streakOf(field, u), k, h, s };
  });
  // Equal scores are ordered by the lower id, which keeps the list from jumping about between two
  // pushes.
  return rows.sort((a, b) => b.s - a.s || a.u - b.u);
}

function sendRecord(player: Player): void {
  const { posts } = fieldNow(player);
  const guilds = guildStats(player.world, fieldNow(player));
  // A boss that still stands has side 0, which matches no guild in the list, and so it is left out
  // of the record.
  const taken = posts.flatMap(({ nodeType, side }) => {
    const guild = guilds.find(({ familyId }) => familyId === side);
    return guild ? [[nodeType, guild.name] as const] : [];
  });
  player.push(ScufflePush.bossRecord, Object.fromEntries(taken));
}

/** Ends with each day that had a scuffle. */
const dayAfterScuffle = ({ now }: World): boolean => SCUFFLE_DAYS.includes(weekdayOf(now - DAY) + 1);

export default defineServerFeature({
  battlegrounds: { [SCUFFLE_SCENE]: scuffleRules(decide) },
  requests: [
    on(ScuffleRequest.operate, [ScuffleOp.ClaimStage, arg.count], (player, _op, stage) => {
      // A player without a row in `fighters` claims with a score of 0. The standing is sent
      // afterwards because it contains the bits of the claimed stages.
      const field = fieldNow(player);
      claimStage(player, scufflerOf(player), field.fighters[player.id]?.score ?? 0, stageTerms(), stage);
      tellOfScuffle(player, field);
    }),
    on(ScuffleRequest.operate, [ScuffleOp.Enter], enter),
    on(ScuffleRequest.operate, [ScuffleOp.Stats], (player) => {
      const field = fieldNow(player);
      player.push(ScufflePush.guildStats, guildStats(player.world, field));
      player.push(ScufflePush.fighterStats, fighterStats(player.world, field));
    }),
    on(ScuffleRequest.operate, [ScuffleOp.BossRecord], sendRecord),
    on(FallFairyRequest.buySkill, [null, arg.oneOf(WAR_SKILLS)], (player, _, id) => {
      // Called for its checks alone. The argument admits whatever is in WAR_SKILLS, so the next
      // line narrows it to what the scuffle sells.
      fieldNow(player);
      ensure(scuffleSkills().includes(id), "not for sale");
      buyWarSkill(player, scufflerOf(player), id);
      player.push(ScufflePush.skill, { id });
    }),
  ],
  rankBoards: {
    [RankType.FAMILY_SCUFFLE]: talliedGuildBoard(RankType.FAMILY_SCUFFLE, {
      rewards: SCUFFLE_RANKS,
      period: dayAfterScuffle,
      isFor: (player) => isOpen(player, SCUFFLE_SWITCH),
    }),
  },
  timers: [turn],
  listeners: [
    when(guildChanged, (player) => {
      // The side in the field stays that of the old guild, so the player can't go on fighting
      // under the new one.
      if (mapOf(player)?.id === SCUFFLE_MAP) expel(player);
      player.beforeCommit(sendInfo);
    }),
    // The page that the player comes back to counts the scuffle, and whom they have beaten.
    when(mapLeft, (player, map, hasLostLink) => {
      if (map?.id === SCUFFLE_MAP && !hasLostLink) sendInfo(player);
    }),
  ],
  onLogin(player) {
    // The turn comes first, since `sendInfo` reports whether there is a field, and the turn may
    // just have set or removed it.
    takeTurn(player.world);
    sendInfo(player);
  },
  onClockSet(player) {
    takeTurn(player.world);
    sendInfo(player);
  },
});
