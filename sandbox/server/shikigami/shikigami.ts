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
import { starVerdict } from "@/advance/shared/rules/starRules";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { TaskTemp, UpgradeTemp } from "@/core/config/rows";
import { parseGoodsList } from "@/core/goods/goodsList";
import { ShikigamiPush, ShikigamiRecords, ShikigamiRequest, SkgmType, UseKind } from "@/shikigami/model/protocol";
import { cardRow, isSummonType, slotOf } from "@/shikigami/model/rules";
import { ShikigamiState } from "@/shikigami/model/state/ShikigamiState";
import { RankType } from "@/social/ranks/RankType";
import type { CompanionEntry } from "@/world/follow/CompanionEntry";
import { pay } from "../advance/shared/CardAccount";
import { countOf } from "../core/goods/inventory";
import { attributesOf, powerChanged, refreshPower, withoutZeros } from "../core/player/power";
import { taskClaimed } from "../guide/tasks/taskBook";
import { isResident, type Person } from "../social/people/people";
import { powerShare } from "../social/ranks/powerShare";
import { peopleBoard } from "../social/ranks/RankBoard";

export const shikigami = playerRecord("shikigami", (): ShikigamiRecords => ({ ...new ShikigamiRecords() }));

const stateOf = (player: Player): ShikigamiState => Object.assign(new ShikigamiState(), shikigami.of(player));
const starOf = (player: Player, card: number): number => shikigami.of(player).upstarInfo[card] ?? 0;

/** Every slot that has a card fights. */
function lineUpOf(player: Player): CompanionEntry[] {
  const state = stateOf(player);
  return Object.values(state.upgradeInfo).flatMap(({ s: card, grade }) => {
    const row = cardRow(card);
    if (!row) return [];
    const slot = slotOf(row);
    return {
      i: slot,
      s: card,
      m: row.modulstr,
      g: grade,
      stage: state.getShikigmiStep(slot),
      talent: state.getTalentGrade(slot),
      life_grade: state.getLegendSKgmGrade(card),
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

function setStar(player: Player, card: number, star: number): void {
  const { upstarInfo } = shikigami.of(player);
  upstarInfo[card] = star;
  player.push(ShikigamiPush.records, { upstarInfo });
  refreshPower(player);
}

function raiseStar(player: Player, card: UpgradeTemp): void {
  const star = starOf(player, card.sonType);
  pay(
    player,
    starVerdict(card, star, (tid) => countOf(player, tid)),
  );
  setStar(player, card.sonType, star + 1);
}

/** The first card that a slot takes activates it. */
function use(player: Player, card: number): void {
  const slot = slotOf(found(cardRow(card), "no such shikigami"));
  ensure(starOf(player, card) > 0, "not owned");
  const { upgradeInfo } = shikigami.of(player);
  upgradeInfo[slot] = { grade: 1, gp: 0, ...upgradeInfo[slot], s: card };
  player.push(ShikigamiPush.records, { upgradeInfo });
  player.beforeCommit(sendLineUp);
}

function stepUp(player: Player, slot: number): void {
  const state = stateOf(player);
  pay(
    player,
    state.stepVerdict(slot, (tid) => countOf(player, tid)),
  );
  const { stepInfo } = shikigami.of(player);
  stepInfo[slot] = state.getShikigmiStep(slot) + 1;
  player.push(ShikigamiPush.records, { stepInfo });
  player.beforeCommit(sendLineUp);
}

function enlist(player: Player, card: number): void {
  setStar(player, card, Math.max(1, starOf(player, card)));
  use(player, card);
}

/** A new companion among a task's rewards joins at once, if its slot is free. */
function welcomeRewards(player: Player, { reward }: TaskTemp): void {
  const rewards = new Set(parseGoodsList(reward).map(({ tid }) => tid));
  for (const card of rowsOf(SkgmType.Card)) {
    if (!rewards.has(costOf(card).tid) || starOf(player, card.sonType) > 0) continue;
    raiseStar(player, card);
    if (!shikigami.of(player).upgradeInfo[slotOf(card)]) use(player, card.sonType);
  }
}

export default defineServerFeature({
  requests: [
    on(ShikigamiRequest.star, [arg.natural], (player, card) => {
      raiseStar(player, found(rowOf(SkgmType.Card, card), "no such shikigami"));
    }),
    on(ShikigamiRequest.step, [arg.natural], stepUp),
    ...Object.values(UseKind).map((kind) =>
      on(ShikigamiRequest.use, [kind, arg.natural, arg.natural], (player, _kind, card) => use(player, card)),
    ),
  ],
  listeners: [when(taskClaimed, welcomeRewards), when(powerChanged, sendLineUp)],
  gm: { shikigami: gmCommand("获得式神并上阵 <式神id>", [arg.count], enlist) },

  attributes(player) {
    const total = sumAttrs(stateOf(player).allAttrs());
    return [{ ...total, attrcap: powerOf(total) }];
  },
  cardStars: { [SkgmType.Card]: starOf },
  shikigamiStars: starOf,
  companions: lineUpOf,
  rankBoards: {
    [RankType.rank_shikigami]: peopleBoard({
      score: (player) => powerOf(sumAttrs(stateOf(player).allAttrs())),
      residentScore: (resident) => powerShare(resident, "shikigami"),
      entry: (person) => ({ sj: Object.fromEntries(companionModels(person).entries()) }),
    }),
  },

  onLogin(player) {
    player.push(ShikigamiPush.records, shikigami.of(player));
    sendLineUp(player);
  },
  seedVeteran(player) {
    for (const card of rowsOf(SkgmType.Card)) if (!isSummonType(slotOf(card))) enlist(player, card.sonType);
  },
});
