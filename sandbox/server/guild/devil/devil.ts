import {
  arg,
  defineServerFeature,
  ensure,
  found,
  Order,
  on,
  type Player,
  type World,
  when,
} from "@sandbox/server/runtime";
import { CommonPush } from "@/core/common/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { CampNews, CampOp, DevilOp, DevilPush, DevilRequest, DevilStep } from "@/guild/devil/protocol";
import {
  campSkills,
  DEVIL_MAP,
  DEVIL_RANK_REWARDS,
  DEVIL_SCENE,
  leastDevilScore,
  MOST_MESSAGE_LENGTH,
  startPrice,
} from "@/guild/devil/rules";
import { SQUADS } from "@/guild/formation/stands";
import { holdsPosition, Position } from "@/guild/model/positions";
import { KILL_DEVIL_SWITCH } from "@/guild/war/rules";
import { RankType } from "@/social/ranks/RankType";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { ensureOpen, isOpen } from "../../core/switches";
import { isResident } from "../../social/people/people";
import { talliedGuildBoard } from "../../social/ranks/guildBoard";
import { everyWeek } from "../../social/ranks/RankBoard";
import { expel, mapEntered, mapOf, refuseLateEntry } from "../../world/maps";
import { checkedNotice } from "../checkedNotice";
import { buySkill } from "../formation/skills";
import { completeSquads, joinSquad, placeInSquad, type Squads } from "../formation/squads";
import {
  allGuilds,
  ensurePosition,
  type Guild,
  guildChanged,
  guildOf,
  leaderOf,
  onlineMembers,
  positionIn,
  roomMade,
} from "../guilds";
import { DEVIL_DAYS } from "../war/schedule";
import { stagedEvent } from "../war/stagedEvent";
import { type Band, bandMessages, bandOf, lastBand, presentHunt } from "./bands";
import {
  campAround,
  campTimers,
  endCamp,
  openCamp,
  runCamp,
  sendCamp,
  sendSkills,
  settleStep,
  tellHunt,
  watchersOf,
} from "./camps";
import { sendHunt } from "./info";
import { claimBox, claimKills, fightsElsewhere, mailSpoils } from "./spoils";

/** The battles that a guild can buy in one hunt. */
const MOST_BOUGHT = 2;

const stages = stagedEvent({
  name: "devil",
  days: DEVIL_DAYS,
  clear(world) {
    for (const guild of allGuilds(world)) endCamp(world, guild);
  },
  advance(world, _present, isDue) {
    if (isDue(DevilStep.Battle)) signResidents(world);
    if (isDue(DevilStep.Over)) startLate(world);
  },
  send: sendHunt,
});

/** The guilds that residents lead never miss a hunt. */
function signResidents(world: World): void {
  for (const guild of allGuilds(world)) {
    if (isResident(leaderOf(world, guild))) signUp(world, guild);
  }
}

const hasFighters = (squads: Squads): boolean => Object.values(squads).some(({ length }) => length > 0);

/** Whoever has not begun by then is led into battle. */
function startLate(world: World): void {
  for (const guild of allGuilds(world)) {
    const { hasSigned, starts, camp, squads } = bandOf(world, guild);
    if (!hasSigned || starts < 1 || camp) continue;
    completeSquads(world, guild, squads);
    if (hasFighters(squads)) openCamp(world, guild);
  }
}

function signUp(world: World, guild: Guild): void {
  const band = bandOf(world, guild);
  band.hasSigned = true;
  completeSquads(world, guild, band.squads);
}

function ensureBand(player: Player, lowest: number = Position.Member) {
  ensureOpen(player, KILL_DEVIL_SWITCH);
  const guild = ensurePosition(player, lowest);
  return { guild, band: bandOf(player.world, guild), stage: presentHunt(player.world).stage };
}

function join(player: Player, squad: number): void {
  const { guild, band, stage } = ensureBand(player);
  ensure(band.hasSigned, "the guild has not signed up");
  if (band.camp || stage === DevilStep.Over) refuseWithTip("fkd_joined_late");
  if (fightsElsewhere(player, guild)) refuseWithTip("fkd_other_guild");
  joinSquad(player.world, guild, band.squads, player, squad);
  tellHunt(player.world, guild);
}

function ensureStart(player: Player, lowest: number) {
  const { guild, band, stage } = ensureBand(player, lowest);
  if (stage !== DevilStep.Battle) refuseWithTip("fkd_over");
  ensure(band.hasSigned && !band.camp, "no battle to begin");
  if (band.starts < 1) refuseWithTip("fkd_no_start");
  return { guild, band };
}

/** Whoever signs the guild up, begins its battle or has it begun also fights in it: a mere onlooker would be paid nothing. */
function takePart(player: Player, guild: Guild, { squads }: Band): void {
  if (!fightsElsewhere(player, guild)) placeInSquad(player.world, guild, squads, player);
}

function start(player: Player): void {
  const { guild, band } = ensureStart(player, Position.Deputy);
  takePart(player, guild, band);
  completeSquads(player.world, guild, band.squads);
  if (!hasFighters(band.squads)) refuseWithTip("guild_squad_empty");
  openCamp(player.world, guild);
}

/** A resident who leads takes the hint at once. */
function call(player: Player): void {
  const { guild, band } = ensureStart(player, Position.Member);
  const { world } = player;
  if (isResident(leaderOf(world, guild))) {
    takePart(player, guild, band);
    openCamp(world, guild);
    return;
  }
  const officers = onlineMembers(world, guild).filter((member) =>
    holdsPosition(positionIn(guild, member), Position.Deputy),
  );
  for (const officer of officers) officer.push(CommonPush.tip, { key: "fkd_call", args: [player.name] });
  player.push(CommonPush.tip, { key: officers.length > 0 ? "fkd_called" : "fkd_nobody" });
}

function buyStart(player: Player): void {
  const { guild, band, stage } = ensureBand(player, Position.Deputy);
  if (stage !== DevilStep.Battle) refuseWithTip("fkd_over");
  ensure(band.hasSigned && !band.camp && band.starts < 1, "no need of another battle");
  if (band.bought >= MOST_BOUGHT) refuseWithTip("campaign5");
  charge(player, [found(startPrice(), "not for sale")], GoodsReason.Purchase);
  band.bought++;
  band.starts++;
  tellHunt(player.world, guild);
}

function writeMessage(player: Player, text: string): void {
  const { guild } = ensureBand(player, Position.Leader);
  bandMessages.of(player.world, guild).text = checkedNotice(player, text);
  tellHunt(player.world, guild);
}

/** Trades the places of two members, while the first still stands in that squad. */
function swap(player: Player, squad: number, first: number, second: number): void {
  const { guild, band } = ensureBand(player, Position.Deputy);
  if (band.camp) refuseWithTip("fkd_joined_late");
  const from = found(band.squads[squad], "no such squad");
  const to = found(
    Object.values(band.squads).find((members) => members.includes(second)),
    "in no squad",
  );
  ensure(from.includes(first) && first !== second, "no such member there");
  const [left, right] = [from.indexOf(first), to.indexOf(second)];
  from[left] = second;
  to[right] = first;
  tellHunt(player.world, guild);
}

function goToCamp(player: Player, guildId: number): void {
  const guild = ensurePosition(player);
  ensure(guild.id === guildId, "another guild's camp");
  if (!lastBand(player.world, guild).camp) refuseWithTip("fkd_over");
  player.push(DevilPush.camp, { op: CampNews.Entry });
}

function enter(player: Player): void {
  const { guild } = campAround(player) ?? refuseLateEntry("no battle of the player's guild is on");
  runCamp(player.world, guild, player);
  // Whoever finds that its time has run out unseen has its result already.
  const { camp } = campAround(player) ?? {};
  if (camp) sendCamp(player, camp);
}

function cast(player: Player, guildId: number, id: number): void {
  const { guild, camp } = found(campAround(player), "not in the camp");
  ensure(guild.id === guildId, "another guild's camp");
  settleStep(player.world, guild, camp, buySkill(player, camp, 0, id, campSkills()));
  sendSkills(player, camp);
}

export default defineServerFeature({
  // After the guilds of the residents have been founded.
  order: Order.Early,
  requests: [
    on(DevilRequest.act, [DevilOp.SignUp], (player) => {
      const { guild, band, stage } = ensureBand(player);
      ensure(stage === DevilStep.SignUp && !band.hasSigned, "sign-up is over, or done");
      takePart(player, guild, band);
      signUp(player.world, guild);
      tellHunt(player.world, guild);
    }),
    on(DevilRequest.act, [DevilOp.Join, arg.oneOf(SQUADS)], (player, _op, squad) => join(player, squad)),
    on(DevilRequest.act, [DevilOp.Start], start),
    on(DevilRequest.act, [DevilOp.BuyStart], buyStart),
    on(DevilRequest.act, [DevilOp.ClaimKills], (player) => {
      claimKills(player);
      sendHunt(player);
    }),
    on(DevilRequest.act, [DevilOp.Message, arg.notice(MOST_MESSAGE_LENGTH)], (player, _op, text) =>
      writeMessage(player, text),
    ),
    on(DevilRequest.act, [DevilOp.ClaimBox], (player) => {
      claimBox(player);
      sendHunt(player);
    }),
    on(DevilRequest.act, [DevilOp.Call], call),
    on(DevilRequest.act, [DevilOp.Swap, arg.oneOf(SQUADS), arg.count, arg.count], (player, _op, squad, first, second) =>
      swap(player, squad, first, second),
    ),
    on(DevilRequest.camp, [CampOp.Enter, arg.count], (player, _op, guild) => goToCamp(player, guild)),
    on(DevilRequest.camp, [CampOp.Skill, arg.count, arg.count], (player, _op, guild, skill) =>
      cast(player, guild, skill),
    ),
  ],
  mapChats: {
    [DEVIL_SCENE](player) {
      const { guild } = campAround(player) ?? {};
      return guild && { key: `devilCamp ${guild.id}`, members: watchersOf(player.world, guild) };
    },
  },
  rankBoards: {
    [RankType.FAMILY_KILL_DEVIL]: talliedGuildBoard(RankType.FAMILY_KILL_DEVIL, {
      rewards: DEVIL_RANK_REWARDS,
      period: everyWeek,
      isFor: (player) => isOpen(player, KILL_DEVIL_SWITCH),
      leastScore: leastDevilScore,
    }),
  },
  timers: [stages.timer, ...campTimers],
  listeners: [
    when(mapEntered, (player, { id }) => {
      if (id === DEVIL_MAP) enter(player);
    }),
    when(guildChanged, (player) => {
      if (mapOf(player)?.id === DEVIL_MAP) expel(player);
      mailSpoils(player);
      const guild = guildOf(player);
      if (guild) tellHunt(player.world, guild);
      player.beforeCommit(sendHunt);
    }),
    // Whoever was sent away stands in no squad any more.
    when(roomMade, ({ world }, guild) => tellHunt(world, guild)),
  ],
  onLogin: stages.onLogin,
  onClockSet: stages.onClockSet,
});
