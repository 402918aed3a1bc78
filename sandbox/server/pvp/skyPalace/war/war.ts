/*
 * Wires the war of two camps into the server: player requests, reward conditions, ranking boards,
 * the turn timer and the listener on leaving a map. A player's state for the day lives in the
 * record from `warriorOf`, which the handlers change in place, while the running war is the field
 * stored under `WAR_MAP`. Signing up only marks the record; entering needs that field, settles the
 * camp and uses up an entry. Claiming a stage and buying a skill need the player to be in the
 * battle. Beginning and ending a war is left to `takeTurn` and `decide`.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, type World, when } from "@sandbox/server/runtime";
import { sumOf } from "@/core/utils/lists";
import { BattlegroundPush } from "@/pvp/battleground/protocol";
import { Camp, WAR_MAP } from "@/pvp/skyPalace/war/battlefield";
import { WAR_SCENE, WAR_SWITCH, WarOption, WarPush, WarRequest, WarState } from "@/pvp/skyPalace/war/protocol";
import { FIGHTER_RANKS, GUILD_RANKS, WarCondition, warEntries, warSkills } from "@/pvp/skyPalace/war/rules";
import { RankType } from "@/social/ranks/RankType";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { battleOf, type Field, fields } from "../../../battle/battleground/Battleground";
import { buyWarSkill, castAgo, coolWarSkills } from "../../../battle/battleground/skills";
import { claimStage } from "../../../battle/battleground/stages";
import { giveConfigured } from "../../../core/goods/inventory";
import { refuseWithTip } from "../../../core/notices";
import { ensureOpen, isOpen } from "../../../core/switches";
import { isResident, personById } from "../../../social/people/people";
import type { Resident } from "../../../social/people/Resident";
import { guildBoard } from "../../../social/ranks/guildBoard";
import { everyWeek, peopleBoard } from "../../../social/ranks/RankBoard";
import { rankScoreOf } from "../../../social/ranks/tally";
import { mapLeft } from "../../../world/maps";
import { weeklyZeal } from "../../weeks";
import { shareOfWars } from "./warClock";
import { stageTerms, statistics } from "./warEnd";
import { tellOfWar, warRules } from "./warRules";
import { warriorOf } from "./warriors";
import { decide, phaseOf, sendInfo, takeTurn, turn } from "./warTurns";

/** Whoever has left the field waits so long before he may come back. */
const REENTRY_SECONDS = 15;
/** What the keenest resident earns in a week of wars in which nobody meets him: about as much as a player in his three. */
const RESIDENT_POINTS = 9000;
const RARITY = 3;

/**
 * Whoever has joined today returns before the limit is checked, so his last entry of the week does
 * not shut him out of the war he is already in. `count` is not raised here, so signing up without
 * coming costs no entry.
 */
function signUp(player: Player): void {
  const warrior = warriorOf(player);
  if (warrior.joined) return;
  if (warrior.count >= warEntries()) refuseWithTip("lxw29");
  warrior.joined = true;
}

/** The camp with fewer players. */
function weakerCamp(world: World, { fighters }: Field): number {
  const players = Object.entries(fighters).filter(([id]) => !isResident(personById(world, Number(id))));
  // Red counts 1 and blue -1: with 3 red and 2 blue the sum is 1 and the newcomer goes to blue. A
  // tie or a field without players gives 0, which means red.
  return sumOf(players, ([, { side }]) => (side === Camp.Red ? 1 : -1)) > 0 ? Camp.Blue : Camp.Red;
}

function enter(player: Player): void {
  ensureOpen(player, WAR_SWITCH);
  const { world, second } = player;
  const field = found(fields.get(world, WAR_MAP), "no war is on");
  const warrior = warriorOf(player);
  if (warrior.waitsUntil > second) refuseWithTip("turnupboss09", warrior.waitsUntil - second);
  // Lets in players who skipped the sign-up. It stands before the camp is set, so a refusal over
  // the limit leaves the record as it was.
  signUp(player);
  // Camp 0 means that he has not come today. Coming back skips this block, so he keeps his camp
  // and pays no second entry.
  if (!warrior.camp) {
    warrior.camp = weakerCamp(world, field);
    warrior.cjc++;
    // Not with the sign-up: the war may be decided before the player comes.
    warrior.count++;
    coolWarSkills(player, warrior, warSkills());
  }
  sendInfo(player);
  player.push(WarPush.map, { camp: warrior.camp, skills: warrior.skills, cast: castAgo(player, warrior) });
  tellOfWar(player, field);
  player.push(WarPush.enter, { mapId: WAR_MAP });
}

function claim(player: Player, stage: number): void {
  const { field } = found(battleOf(player), "not on the field");
  claimStage(player, warriorOf(player), field.fighters[player.id]?.score ?? 0, stageTerms(), stage);
  tellOfWar(player, field);
}

function buySkill(player: Player, id: number): void {
  found(battleOf(player), "not on the field");
  // The id arrives with the request, so it is checked against the skills on offer before the
  // purchase.
  ensure(warSkills().includes(id), "not for sale");
  buyWarSkill(player, warriorOf(player), id);
  player.push(WarPush.skill, { skill: id });
}

/**
 * Adds what the resident really scored in wars to an assumed share that grows as the week's wars
 * end. With a zeal of 1 and two of the five wars over, the assumed part is 9000 * 1 * 0.4 = 3600.
 */
const residentScore = (resident: Resident, type: string): number =>
  rankScoreOf(resident, type) +
  RESIDENT_POINTS * weeklyZeal(resident, "skyWar", RARITY) * shareOfWars(resident.world.now);

export default defineServerFeature({
  battlegrounds: { [WAR_SCENE]: warRules(decide) },
  requests: [
    on(WarRequest.act, [WarOption.Info], sendInfo),
    on(WarRequest.act, [WarOption.SignUp], (player) => {
      ensureOpen(player, WAR_SWITCH);
      // Only this early sign-up depends on the phase; `enter` calls `signUp` without the check,
      // because by then the phase has moved on to the open war.
      ensure(phaseOf(player.world).state === WarState.SignUp, "sign-up is closed");
      signUp(player);
      sendInfo(player);
    }),
    on(WarRequest.act, [WarOption.ClaimStage, arg.count], (player, _option, stage) => claim(player, stage)),
    on(WarRequest.act, [WarOption.Stats], (player) => {
      const { field } = found(battleOf(player), "not on the field");
      player.push(BattlegroundPush.stats, statistics(player.world, field));
    }),
    on(WarRequest.act, [WarOption.BuySkill, arg.count], (player, _option, id) => buySkill(player, id)),
    on(WarRequest.act, [WarOption.Enter], enter),
    on(MapRequest.leaveTime, [WAR_SCENE], (player) => {
      player.push(MapPush.leaveTime, { wxzc: warriorOf(player).waitsUntil });
    }),
  ],
  conditions: {
    // `ckc` grows in the `felled` rule and `cjc` on the first entry of a day. Neither is reset
    // with the day or the week.
    [WarCondition.Kills]: (player) => warriorOf(player).ckc,
    [WarCondition.Wars]: (player) => warriorOf(player).cjc,
  },
  rankBoards: {
    [RankType.LXW_SELF_RANK]: peopleBoard({
      score: (player) => rankScoreOf(player, RankType.LXW_SELF_RANK),
      residentScore: (resident) => residentScore(resident, RankType.LXW_SELF_RANK),
      rewards: FIGHTER_RANKS,
      period: everyWeek,
    }),
    [RankType.LXW_FAMILY_RANK]: guildBoard({
      score: (member) =>
        isResident(member)
          ? residentScore(member, RankType.LXW_FAMILY_RANK)
          : rankScoreOf(member, RankType.LXW_FAMILY_RANK),
      rewards: GUILD_RANKS,
      period: everyWeek,
      isFor: (player) => isOpen(player, WAR_SWITCH),
    }),
  },
  timers: [turn],
  listeners: [
    when(mapLeft, (player, map, hasLostLink) => {
      // A lost connection brings no waiting time, so a player who drops out can return at once.
      if (map?.type === WAR_SCENE && !hasLostLink) warriorOf(player).waitsUntil = player.second + REENTRY_SECONDS;
    }),
  ],
  seedVeteran: (player) => giveConfigured(player, "VETERAN_WAR_GOODS"),
  onLogin(player) {
    // Comes before the info, so that a war that is due has begun or ended by the time the player
    // is told of it.
    takeTurn(player.world);
    sendInfo(player);
    const { ckc, cjc } = warriorOf(player);
    player.push(WarPush.map, { ckc, cjc });
  },
  // Each week brings new entries.
  onNewDay: sendInfo,
  // The alarm was set by the old clock, so the turn is taken again to match the phase and set the
  // alarm anew.
  onClockSet(player) {
    takeTurn(player.world);
    sendInfo(player);
  },
});
