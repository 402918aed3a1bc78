/*
 * Carries out what the buttons of a growth page do by calling the message proxies and sockets
 * directly, so that a player can be grown without opening any page. Two tables keyed by go-to link
 * hold the work: `deeds` for a page's main action and `extras` for its other buttons. `growAt`
 * runs both for the pages that can grow at the moment, while `doRebirthChores` runs only the first
 * for unfinished rebirth tasks. Most actions ask a verdict or red-dot check in `App` first and
 * send only if it passes. Everything here is synchronous, so a later check sees an earlier request
 * only if `App` has changed by then.
 */
import { spirits } from "@sandbox/content/guide/daily/prizes";
import { type Treasure, Treasures } from "@sandbox/content/guide/road/steps";
import { FireMsgProxy } from "@/advance/fire/FireMsgProxy";
import { FireJump } from "@/advance/fire/protocol";
import type { CardManager } from "@/advance/shared/CardManager";
import { ownerOf } from "@/advance/shared/growthOwners";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { AUTO_RAISE, TrumpJump, TrumpRequest } from "@/advance/trump/protocol";
import { App } from "@/core/App";
import type { ForgeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { GoodsRequest } from "@/core/goods/protocol";
import { skipDict } from "@/core/links/addJump";
import { DevourMsgProxy } from "@/cultivation/devour/DevourMsgProxy";
import { DEVOUR_JUMP, DevourTrack } from "@/cultivation/devour/protocol";
import { devourChecks } from "@/cultivation/devour/redPoints";
import { TERRITORY, TERRITORY_JUMP } from "@/cultivation/territory/protocol";
import { territoryRow } from "@/cultivation/territory/rules";
import { TerritoryMsgProxy } from "@/cultivation/territory/TerritoryMsgProxy";
import { TurnupJump, TurnupTrack } from "@/cultivation/turnup/protocol";
import { canBeReborn, turnupChecks } from "@/cultivation/turnup/redPoints";
import { TurnupMsgProxy } from "@/cultivation/turnup/TurnupMsgProxy";
import { DRAW_JUMP } from "@/draw/hub/protocol";
import { LotteryMsgProxy } from "@/draw/shared/LotteryMsgProxy";
import { CostKind, LuckType } from "@/draw/shared/protocol";
import { TaskType } from "@/guide/task/protocol";
import { TaskMsgProxy } from "@/guide/task/TaskMsgProxy";
import { isClaimable } from "@/guide/task/TaskRecord";
import { BagJump } from "@/items/bag/BagTab";
import { getCanSmeltingEquip, goSmelting } from "@/items/bag/smelting";
import { batchIds, decomposableRecipes, fitsBatch } from "@/items/compose/decomposable";
import { ForgingMsgProxy } from "@/items/forging/ForgingMsgProxy";
import { ALL_GEM_KINDS, ForgingJump, MasterKind, STONE_KIND } from "@/items/forging/protocol";
import { forgingChecks } from "@/items/forging/redPoints";
import { POSITIONS } from "@/items/forging/rules";
import { MakeRequest } from "@/items/make/protocol";
import { REFINING_JUMP } from "@/items/refining/protocol";
import { RefiningMsgProxy } from "@/items/refining/RefiningMsgProxy";
import { OFFLINE_JUMP } from "@/pve/offline/protocol";
import { RaidMsgProxy } from "@/pve/offline/RaidMsgProxy";
import { betterEquipmentMoves } from "@/role/frame/betterEquipment";
import { RoleJump } from "@/role/frame/RoleTab";
import { GATHER_JUMP } from "@/role/gather/protocol";
import { piecesForNext } from "@/role/gather/rules";
import { SuitMsgProxy } from "@/role/gather/SuitMsgProxy";
import { SkgmZhenFaMsgProxy } from "@/shikigami/formation/SkgmZhenFaMsgProxy";
import { openSlots } from "@/shikigami/frame/openSlots";
import { ShikigamiJump, SkgmType, UseKind } from "@/shikigami/model/protocol";
import { ShikigamiMsgProxy } from "@/shikigami/model/ShikigamiMsgProxy";
import { starChecks } from "@/shikigami/stars/redPoints";

/**
 * The keys are link ids. As object keys they turn into strings, which is why `growEverywhere` maps
 * them back to numbers.
 */
type Deeds = Record<number, () => void>;

/**
 * Each open slot is handled in a fixed order: activate, level, then put the best companion into
 * use. The level verdict is asked after the activation has been sent, so a slot opened in this
 * pass can be levelled in it too, provided `App` already knows.
 */
function tendCompanions(): void {
  const { shikigami, goods } = App;
  for (const { sonType: slot } of openSlots()) {
    if (shikigami.activateVerdict(slot).ok) ShikigamiMsgProxy.sendActivate(slot);
    // The same `true` goes to the verdict and to the request, and the two must agree, or the check
    // would be for another action than the one sent.
    if (shikigami.levelVerdict(slot, (tid) => goods.getCountByTId(tid), true).ok)
      ShikigamiMsgProxy.sendLevel(slot, true);
    const best = shikigami.getStarTemp(slot);
    // A template alone is not enough: at grade 0 nothing is put into use. Whether it is in use
    // already is not asked, so the call is repeated on every pass.
    if (best && shikigami.getGradeByType(slot) > 0) ShikigamiMsgProxy.sendUse(UseKind.Normal, best.sonType);
  }
}

/**
 * Counts are read from the bag at the moment of the call, so each verdict in a loop judges by what
 * is left then and not by a copy taken at the start.
 */
const held = (tid: number): number => App.goods.getCountByTId(tid);

function raiseCompanions(): void {
  for (const { sonType: card } of rowsOf(SkgmType.Card)) {
    if (starChecks.checkSKMStarBtnRed(card)) ShikigamiMsgProxy.sendStar(card);
  }
}

function refineBodies(): void {
  for (const { sonType: card } of rowsOf(SkgmType.Hongmeng)) {
    if (App.shikigami.hongmengVerdict(card, held).ok) ShikigamiMsgProxy.requestHongmengBody(card);
  }
}

function armCompanions(): void {
  // Here the verdict takes the whole row, while the request takes only its `sonType`.
  for (const piece of rowsOf(SkgmType.Artifact)) {
    if (App.shikigami.artifactVerdict(piece, held).ok) ShikigamiMsgProxy.upstepArti(piece.sonType);
  }
}

/**
 * Claims come before the question of rebirth, so that what they change can already count in
 * `canBeReborn`.
 */
function beReborn(): void {
  for (const task of Object.values(App.task.getTasksByType(TaskType.Rebirth))) {
    if (isClaimable(task)) TaskMsgProxy.claim(task);
  }
  if (canBeReborn()) TurnupMsgProxy.sendRebirth();
}

function growRoots(): void {
  for (const { sonType } of rowsOf(TurnupTrack.RootStar)) {
    // A break goes before an upgrade, and a root gets at most one of the two per call. The other
    // waits for the next round of `growAt`.
    if (turnupChecks.checkLinggenBreakRP(sonType)) TurnupMsgProxy.sendLinggenBrake(sonType);
    else if (turnupChecks.checkLinggenUpgradeRP(sonType)) TurnupMsgProxy.sendLinggenUpgrade(sonType);
  }
}

function devour(): void {
  for (const { sonType } of rowsOf(DevourTrack.Food)) {
    if (devourChecks.checkFoodRPByStype(sonType)) DevourMsgProxy.sendInfo(sonType);
  }
}

function widenTerritory(): void {
  // The row is read once, so the claims and the test for completion concern the same step even if
  // a claim changes the territory's state.
  const row = territoryRow();
  for (const task of App.territory.tasks(row)) if (isClaimable(task)) TaskMsgProxy.claim(task);
  if (App.territory.isAllTaskFin(row)) TerritoryMsgProxy.sendStep(TERRITORY);
}

/**
 * Finds the manager through the owner of the treasure's card type. A treasure without one throws
 * with its name, since skipping it quietly would let a test go on with less growth than it counts
 * on.
 */
function modelOf({ system }: Treasure): CardManager {
  const { cards } = ownerOf(system.types.card);
  if (!cards) throw new Error(`"${system.name}" has no model`);
  return cards;
}

/**
 * Sends at most one request: for the first card, in template order, whose star rule passes.
 * Further cards get their turn when `growAt` comes round again.
 */
function raiseStar(cards: CardManager): void {
  const card = cards.getAllTemp().find(({ sonType }) => cards.rules.star(sonType).ok);
  if (card) cards.requests.sendStar(card.sonType);
}

function wearFinest(cards: CardManager): void {
  const card = cards.finerLook();
  if (!card) return;
  // A look at grade 0 is given its first star before it is worn, so the order of these two
  // requests matters. At grade 3, say, only `useSkin` is sent.
  if (cards.getStarGrade(card.sonType) === 0) cards.requests.sendStar(card.sonType);
  cards.requests.useSkin(card.sonType);
}

function burnFuel(): void {
  const verdict = App.fire.track.feed();
  // The verdict carries the cost it has worked out; only the ids of the goods are sent on, without
  // their counts.
  if (verdict.ok) FireMsgProxy.requestUpgrade(verdict.cost.map(({ tid }) => tid));
}

function claimSuit(): void {
  const suit = App.suit.getCurUpgSuitTid();
  // The request names the number of pieces that the next step needs, worked out from the pieces
  // active now, and not that present number itself.
  if (suit) SuitMsgProxy.getSuit(suit, piecesForNext(App.suit.getActivitySuitCount(suit)));
}

/**
 * Goods go in first, then the speeding up, then the claim. None of the three is preceded by a
 * check, unlike most deeds here.
 */
function refine(): void {
  RefiningMsgProxy.sendMessagePush({ 1: spirits(1).tid });
  RefiningMsgProxy.sendAddSpeed();
  RefiningMsgProxy.sendGetReward(1);
}

/** Empties the furnace's grid, or else decomposes what is too good for it. */
function clearOut(): void {
  if (getCanSmeltingEquip().length > 0) {
    goSmelting();
    // Smelting and decomposing never share a call: recipes are looked at only once nothing is left
    // to smelt.
    return;
  }
  // A recipe whose material has no template yields undefined here and so drops out instead of
  // throwing.
  const isEquipment = ({ nmat }: ForgeTemp) => TemplateManager.getGoodsTempsById(nmat)?.nbtype === BagType.Equipment;
  const spare = decomposableRecipes().filter((recipe) => fitsBatch(recipe) && isEquipment(recipe));
  // The ids of all the recipes are flattened into a single request, and an empty list sends none.
  if (spare.length > 0) GoodsMsgProxy.sendBatchCompose(spare.flatMap(batchIds));
}

/**
 * The manager is looked up inside each function, so nothing is resolved while the module loads.
 * `finerLook` is optional: spreading a missing link adds nothing, where a plain computed key would
 * create an entry called "undefined".
 */
const deedsFor = (treasure: Treasure): Deeds => ({
  [treasure.jumps.grade]: () => modelOf(treasure).requests.sendGrade(),
  [treasure.jumps.cards]: () => raiseStar(modelOf(treasure)),
  ...(treasure.jumps.finerLook && { [treasure.jumps.finerLook]: () => wearFinest(modelOf(treasure)) }),
});

/** By go-to link, what the gold button of the page does: all that a task asks for. */
export const deeds: Deeds = {
  ...Object.assign({}, ...Object.values<Treasure>(Treasures).map(deedsFor)),
  [FireJump.grade]: burnFuel,
  // The moves are the fourth value after the request id, and the nulls hold the three places
  // before them.
  [RoleJump.Equipment]: () => App.socket.sendArgs(GoodsRequest.moveBatch, null, null, null, betterEquipmentMoves()),
  [BagJump.Smelting]: clearOut,
  [BagJump.Make]: () => App.socket.sendArgs(MakeRequest.make),
  [ForgingJump.Strengthen]: () => ForgingMsgProxy.__sendstoneKey(),
  [ForgingJump.Gems]: () => ForgingMsgProxy.__sendGemOneKey(),
  [ForgingJump.Stones]: () => ForgingMsgProxy.sendStoreEvo(1),
  [REFINING_JUMP]: refine,
  [GATHER_JUMP]: claimSuit,
  [TurnupJump.Rebirth]: beReborn,
  [TurnupJump.Roots]: growRoots,
  [DEVOUR_JUMP]: devour,
  [TERRITORY_JUMP]: widenTerritory,
  [OFFLINE_JUMP]: () => RaidMsgProxy.sendraid(0),
  [DRAW_JUMP]: () => LotteryMsgProxy.lotterySkgmSend(LuckType.Gold, CostKind.Second, 10),
  [ShikigamiJump.Slots]: tendCompanions,
  [ShikigamiJump.Stars]: raiseCompanions,
  [ShikigamiJump.Hongmeng]: refineBodies,
  [ShikigamiJump.Artifacts]: armCompanions,
  [ShikigamiJump.Talents]() {
    for (const { sonType: slot } of openSlots()) {
      if (App.shikigami.talentSkillVerdict(slot, held).ok) ShikigamiMsgProxy.sendTalentSkill(slot);
    }
  },
  [ShikigamiJump.Treasures]() {
    for (const { sonType } of rowsOf(SkgmType.Treasure)) {
      if (App.shikigami.treasureStarVerdict(sonType, held).ok) ShikigamiMsgProxy.sendTreasureStar(sonType);
    }
  },
  [ShikigamiJump.Formations]() {
    for (const { sonType } of App.zhenfa.formations()) {
      if (App.zhenfa.gradeVerdict(sonType, held).ok) SkgmZhenFaMsgProxy.upGrade(sonType);
    }
  },
  [TrumpJump.souls]: () => {
    // No verdict is asked here: every soul gets its request on every pass.
    for (const { sonType } of App.trump.souls()) App.socket.sendArgs(TrumpRequest.autoRaise, AUTO_RAISE, sonType);
  },
};

/** What the other buttons of a treasure's pages do. */
function extrasOf(treasure: Treasure): Deeds {
  // Uses the same links as `deedsFor`. They live in a table of their own because merging both into
  // one would let one function replace the other.
  return {
    [treasure.jumps.grade]() {
      const { rules, requests, system } = modelOf(treasure);
      if (rules.skill().ok) requests.sendSkill();
      if (rules.poolPill().ok) requests.usePill();
      for (const { sonType } of rowsOf(system.types.talent)) if (rules.talent(sonType).ok) requests.sendTalent(sonType);
    },
    [treasure.jumps.cards]() {
      const cards = modelOf(treasure);
      const { rules, requests, system } = cards;
      // Goes through all cards that pass, whereas `raiseStar` stops at the first.
      for (const { sonType } of cards.getAllTemp()) if (rules.allPills(sonType).ok) requests.onekeyUsepill(sonType);
      for (const { sonType } of rowsOf(system.types.fetter)) if (rules.fetter(sonType).ok) requests.sendFetter(sonType);
    },
  };
}

const extras: Deeds = {
  ...Object.assign({}, ...Object.values<Treasure>(Treasures).map(extrasOf)),
  [ForgingJump.Strengthen]: () => ForgingMsgProxy.__sendMaster(MasterKind.Strengthen),
  [ForgingJump.Gems]() {
    ForgingMsgProxy.__sendGemoneKeyMerge(ALL_GEM_KINDS);
    // Merging is sent before the master request, so that gems improved by it can count towards the
    // master level.
    ForgingMsgProxy.__sendMaster(MasterKind.Gems);
  },
  [ForgingJump.Stones]() {
    // The filter is finished before the first request leaves, so all positions are judged by the
    // same state. The master request follows once they have been sent.
    for (const position of POSITIONS.filter(forgingChecks.checkStoneLvRedPoint)) ForgingMsgProxy.sendStoreEvo(position);
    ForgingMsgProxy.sendStoreEvoMaster(STONE_KIND);
  },
};

/** Goes to these pages again and again, for as long as it helps. */
export function growAt(links: readonly number[]): void {
  // Repeats while a pass has raised the total power. From 1000 to 1200 means another pass; if that
  // one ends at 1200 again, the loop stops. A fall in power stops it too, and a player with a
  // power of 0 gets no pass at all.
  for (let power = 0; App.player.totalCap > power; ) {
    power = App.player.totalCap;
    // The pages are chosen before any of them is worked on. One that becomes able to grow during
    // the pass waits for the next, which comes only if the power rose. Links without an entry or
    // without `canGrow` are left out.
    for (const link of links.filter((link) => skipDict.find(link)?.canGrow?.())) {
      deeds[link]?.();
      extras[link]?.();
    }
  }
}

/** Does what the tasks of rebirth send the player to. */
export function doRebirthChores(): void {
  for (const task of Object.values(App.task.getTasksByType(TaskType.Rebirth))) {
    // Tasks that can be claimed are left to `beReborn`. A task without a template gives NaN as its
    // link, which finds no deed and does nothing.
    if (!task.fin && !isClaimable(task)) deeds[Number(task.tem?.jid)]?.();
  }
}

/** Does what every red dot offers. */
export const growEverywhere = (): void => growAt(Object.keys(deeds).map(Number));
