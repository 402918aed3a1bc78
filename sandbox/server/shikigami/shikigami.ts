import { inOneRecord } from "@sandbox/server/advance/shared/inOneRecord";
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  gmCommand,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { Element } from "@/battle/formulas/elements";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { TaskTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { parseGoodsList } from "@/core/goods/goodsList";
import type { LifeTasks } from "@/shikigami/growth/state/CardGrowthState";
import { ShikigamiState } from "@/shikigami/growth/state/ShikigamiState";
import { ShikigamiPush, ShikigamiRecords, ShikigamiRequest, SkgmType } from "@/shikigami/model/protocol";
import { cardRow, isLegend, isSummonType, presentRow, slotOf } from "@/shikigami/model/rules";
import { RankType } from "@/social/ranks/RankType";
import type { CompanionEntry } from "@/world/follow/CompanionEntry";
import { pay } from "../advance/shared/CardAccount";
import { starRaised } from "../advance/shared/cardOperations";
import { countOf, giveConfigured } from "../core/goods/inventory";
import { attributesOf, powerChanged, refreshPower, withoutZeros } from "../core/player/power";
import { canClaim, claimPassed, isClaimed, refreshTasks, taskClaimed } from "../guide/tasks/taskBook";
import { attrsFromGodware } from "../pvp/skyPalace/godwares";
import { isResident, type Person } from "../social/people/people";
import { powerShare } from "../social/ranks/powerShare";
import { peopleBoard, type RankBoard } from "../social/ranks/RankBoard";

export const shikigami = playerRecord("shikigami", (): ShikigamiRecords => ({ ...new ShikigamiRecords() }));

export const stateOf = (player: Player): ShikigamiState => Object.assign(new ShikigamiState(), shikigami.of(player));
const starOf = (player: Player, card: number): number => shikigami.of(player).upstarInfo[card] ?? 0;

/** Every slot that has a card fights. */
function lineUpOf(player: Player): CompanionEntry[] {
  const state = stateOf(player);
  return Object.values(state.upgradeInfo).flatMap(({ s: card, grade }) => {
    const row = cardRow(card);
    if (!row) return [];
    const slot = slotOf(row);
    const lifeGrade = state.getLegendSKgmGrade(card);
    return {
      i: slot,
      s: card,
      m: presentRow(row, lifeGrade).modulstr,
      g: grade,
      stage: state.getShikigmiStep(slot),
      talent: state.getTalentGrade(slot),
      life_grade: lifeGrade,
      inhe: state.raisedCards[card] ?? 0,
    };
  });
}

/** Residents keep two companions each. */
function companionModels(person: Person): string[] {
  if (!isResident(person)) return lineUpOf(person).map(({ m }) => m ?? "");
  const cards = rowsOf(SkgmType.Card);
  return [0, 1].map((slot) => cards[(person.id + slot) % cards.length]?.modulstr ?? "");
}

/** A companion strikes with its master's attributes, so the line-up is sent again whenever those change. */
function sendLineUp(player: Player): void {
  const lineUp = lineUpOf(player);
  if (lineUp.length === 0) return;
  const { attrcap: _power, ...attrs } = attributesOf(player);
  const attr = withoutZeros(attrs);
  player.push(
    ShikigamiPush.lineUp,
    lineUp.map((entry) => ({ ...entry, attr, isplayer: true })),
  );
}

/** Sends the members of the records that a handler has changed. The power and the line-up follow. */
export function recordsChanged(player: Player, ...members: (keyof ShikigamiRecords)[]): void {
  const records = shikigami.of(player);
  player.push(ShikigamiPush.records, Object.fromEntries(members.map((member) => [member, records[member]])));
  refreshPower(player);
  player.beforeCommit(sendLineUp);
  refreshTasks(player);
}

/** A legend card begins its first life with its first star. */
export function setStar(player: Player, card: number, star: number): void {
  const { upstarInfo, lifeGrades } = shikigami.of(player);
  upstarInfo[card] = star;
  if (rowOf(SkgmType.LifeGrade, card)) lifeGrades[card] ??= 1;
  recordsChanged(player, "upstarInfo", "lifeGrades");
}

/** How far the player is with the tasks that legend cards wait for. */
export const lifeTasksOf = (player: Player): LifeTasks => ({
  isComplete(tid) {
    const task = TemplateManager.getTaskById(tid);
    return task !== undefined && (isClaimed(player, task) || canClaim(player, task));
  },
  isClaimed(tid) {
    const task = TemplateManager.getTaskById(tid);
    return task !== undefined && isClaimed(player, task);
  },
});

function raiseStar(player: Player, card: UpgradeTemp): void {
  const state = stateOf(player);
  pay(
    player,
    state.starVerdict(card, (tid) => countOf(player, tid), lifeTasksOf(player)),
  );
  // The next star brings a task of its own.
  const task = TemplateManager.getTaskById(state.starTaskOf(card) ?? 0);
  if (task) claimPassed(player, task);
  const star = state.getStarByType(card.sonType) + 1;
  setStar(player, card.sonType, star);
  starRaised.emit(player, card.masType, card.sonType, star);
}

/** A card takes the place of the one that its slot had. */
export function field(player: Player, card: number): void {
  const slot = slotOf(found(cardRow(card), "no such shikigami"));
  ensure(starOf(player, card) > 0, "not owned");
  const { upgradeInfo } = shikigami.of(player);
  upgradeInfo[slot] = { grade: 1, gp: 0, ...upgradeInfo[slot], s: card };
  recordsChanged(player, "upgradeInfo");
}

function enlist(player: Player, card: number): void {
  setStar(player, card, Math.max(1, starOf(player, card)));
  field(player, card);
}

/**
 * A new companion among a task's rewards is activated at once, unless it takes several cards or has come by mail. Its slot is
 * left to the player.
 */
function welcomeRewards(player: Player, { reward }: TaskTemp): void {
  const rewards = new Set(parseGoodsList(reward).map(({ tid }) => tid));
  for (const card of rowsOf(SkgmType.Card).filter((each) => !isLegend(each))) {
    const { tid, count } = costOf(card);
    const isHere = rewards.has(tid) && countOf(player, tid) >= count;
    if (isHere && starOf(player, card.sonType) === 0) raiseStar(player, card);
  }
}

/** After two weeks a player owes them twice as much of his power as any other way of growing. */
const COMPANIONS_WEIGHT = 2;

/** With what the emperor's god-ware gives, for the card that stands for it. */
function cardPower(player: Player, sonType: number): number {
  const card = cardRow(sonType);
  const given = card ? attrsFromGodware(player, card) : [];
  return stateOf(player).getStarCapByType(sonType) + powerOf(sumAttrs(given));
}

/** Compares the power that comes from the companions. */
export const companionBoard = (period: Pick<RankBoard, "rewards" | "period"> = {}) =>
  peopleBoard({
    ...period,
    score: (player) => powerOf(sumAttrs(stateOf(player).allAttrs())),
    residentScore: (resident) => powerShare(resident, "shikigami", COMPANIONS_WEIGHT),
    entry: (person) => ({ sj: Object.fromEntries(companionModels(person).entries()) }),
  });

export default defineServerFeature({
  requests: [
    on(ShikigamiRequest.star, [arg.natural], (player, card) => {
      raiseStar(player, found(rowOf(SkgmType.Card, card), "no such shikigami"));
    }),
  ],
  listeners: [when(taskClaimed, welcomeRewards), when(powerChanged, sendLineUp)],
  gm: { shikigami: gmCommand("获得式神并上阵 <式神id>", [arg.count], enlist) },

  attributes(player) {
    return [inOneRecord(stateOf(player).allAttrs())];
  },
  cardStars: { [SkgmType.Card]: starOf },
  cardPowers: { [SkgmType.Card]: cardPower },
  chatShows: {
    [SkgmType.Card]: (player, card) => {
      const state = stateOf(player);
      const [cap, life_grade] = [cardPower(player, card), state.getLegendSKgmGrade(card)];
      const inhe = state.raisedCards[card] ?? 0;
      return { cap, life_grade, inhe, p1: state.getAllCap(), p2: state.getActiveSkgNum() };
    },
  },
  cardAwakeStars: { [SkgmType.Card]: (player, line) => stateOf(player).getAwakeStar(line) },
  shikigamiStars: starOf,
  companions: lineUpOf,
  rankBoards: { [RankType.rank_shikigami]: companionBoard() },

  onLogin(player) {
    player.push(ShikigamiPush.records, shikigami.of(player));
    sendLineUp(player);
  },
  seedVeteran(player) {
    giveConfigured(player, "VETERAN_SHIKIGAMI_GOODS");
    const cards = rowsOf(SkgmType.Card).filter((card) => slotOf(card) !== Element.Shadow);
    for (const { sonType } of cards) setStar(player, sonType, 1);
    // The light companion's slot is left for the guide.
    for (const slot of rowsOf(SkgmType.Slot)) {
      const card = cards.find((card) => slotOf(card) === slot.sonType);
      if (card && !isSummonType(slot.sonType)) field(player, card.sonType);
    }
  },
});
