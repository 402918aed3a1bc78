/*
 * Keeps a player's land gods, the furnace that refines offerings to them, and the wish that those
 * offerings add up to. Activating the first land god makes the furnace usable. Each refined
 * offering then raises a gauge in the player's record, and a wish spends part of it to open a
 * worship event. The general furnace comes from defineFurnace, and its feature is merged into the
 * one exported here. Grades are read from the exploring record.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  serverEvent,
} from "@sandbox/server/runtime";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { BagType } from "@/core/goods/BagType";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import {
  FIRST_LAND_GOD,
  LAND_GOD_KEY,
  LAND_GOD_PLACES,
  LAND_GOD_SPEED_UP,
  LAND_GOD_SWITCH,
  LAND_LOOKS_CONDITION,
  LandGodOp,
  LandGodPush,
  LandGodRequest,
} from "@/fairy/explore/landGod/protocol";
import {
  canActivate,
  hasPaidLooks,
  landGodType,
  landGodTypes,
  UNLOCK_PREVIEW,
  type Worshipper,
  wishTerms,
} from "@/fairy/explore/landGod/rules";
import { gradeAt } from "@/fairy/explore/rules";
import { FurnaceKind, RefiningPush, RefiningRequest } from "@/items/refining/protocol";
import { EVENT_OPEN } from "@/pve/events/protocol";
import { charge, countOf, giveConfigured, templateOf } from "../../core/goods/inventory";
import { refreshPower } from "../../core/player/power";
import { profileOf } from "../../core/player/profile";
import { ensureOpen } from "../../core/switches";
import { defineFurnace } from "../../items/furnaces";
import { storeEvent, triggerEvents } from "../../pve/events";
import { giveOrMail } from "../../social/mail/mail";
import { exploring } from "./explore";

const { LandGod } = FurnaceKind;

/**
 * A star is stored under the land god's sonType, and a missing one means not active. Nothing is
 * shown, with 0, until the first activation.
 */
export const landGod = playerRecord("landGod", () => ({
  stars: {} as Record<number, number>,
  shown: 0,
  /** What the refined offerings have brought towards a wish. */
  wish: 0,
}));

/**
 * Emitted after the gauge has gone up, so a listener that reads the wish finds these materials
 * already counted.
 */
export const offeringsRefined = serverEvent<[materials: number[]]>();

/**
 * The chapter and the grade are read when this is built, while stars and goods are looked up at
 * each call. Build it anew for each check instead of keeping it.
 */
const worshipper = (player: Player): Worshipper => ({
  chapter: profileOf(player).chapter,
  exploreGrade: gradeAt(exploring.of(player).exp),
  starOf: (sonType) => landGod.of(player).stars[sonType] ?? 0,
  countOf: (tid) => countOf(player, tid),
});

const { furnace, pushFurnace, tend, feature } = defineFurnace({
  kind: LandGod,
  name: "landGodFurnace",
  bag: BagType.LandGodFurnace,
  speedUp: LAND_GOD_SPEED_UP,
  slots: LAND_GOD_PLACES,
  fixedPlaces: true,
  ensureUsable(player) {
    ensureOpen(player, LAND_GOD_SWITCH);
    ensure(landGod.of(player).stars[FIRST_LAND_GOD], "the land god has not come yet");
  },
  extraInfo: (player) => ({ pro: landGod.of(player).wish }),
  onRefined(player, materials) {
    // Each material adds its template's p3, or nothing if it has none: two with 10 and one without
    // raise the gauge by 20.
    landGod.of(player).wish += sumOf(materials, (tid) => templateOf(tid).p3 ?? 0);
    offeringsRefined.emit(player, materials);
  },
});

export { furnace as landGodFurnace };

const pushStars = (player: Player): void => {
  const { stars, shown } = landGod.of(player);
  player.push(LandGodPush.stars, { stars, shown });
};

/**
 * The conditions are checked before anything is charged, and a type with fp is not charged here at
 * all. The new land god is shown at once in place of the one before. Power has to be refreshed at
 * the end because the stars feed the attributes below.
 */
function activate(player: Player, sonType: number): void {
  ensureOpen(player, LAND_GOD_SWITCH);
  const type = found(landGodType(sonType), "no such land god");
  const record = landGod.of(player);
  ensure(canActivate(type, worshipper(player)), "can't be activated");
  if (!type.fp) charge(player, [costOf(type)], GoodsReason.Upgrade);
  record.stars[sonType] = 1;
  record.shown = sonType;
  if (sonType === FIRST_LAND_GOD) giveOrMail(player, previewGoods(UNLOCK_PREVIEW), GoodsReason.Reward);
  pushStars(player);
  refreshPower(player);
}

/**
 * Only the look changes. Attributes come from the stars and not from what is shown, so power needs
 * no refresh.
 */
function show(player: Player, sonType: number): void {
  const record = landGod.of(player);
  ensure(record.stars[sonType], "not active");
  record.shown = sonType;
  pushStars(player);
}

/** Opens the worship event, whose cards are the wish. */
function wish(player: Player): void {
  const record = landGod.of(player);
  const { need, event } = wishTerms();
  ensure(record.wish >= need, "the gauge is not full");
  ensure(triggerEvents.of(player)[event]?.state !== EVENT_OPEN, "the last wish is still open");
  // What exceeds the need is kept for the next wish: with a need of 100, a gauge of 250 goes down
  // to 150. The check for an open event comes first, so a refused wish costs nothing.
  record.wish -= need;
  storeEvent(player, event, { state: EVENT_OPEN });
  // The list of goods is empty because the reward lies in the event. The furnace is sent as well,
  // since its extra info carries the gauge that has just gone down.
  player.push(RefiningPush.lottery, { kind: LandGod, goods: [] });
  player.beforeCommit(pushFurnace);
}

/**
 * The login handler and the requests written here replace those spread from the furnace's feature.
 * Both must therefore take the furnace's own along, or it would no longer be sent at login or
 * answer its requests.
 */
export default defineServerFeature({
  ...feature,
  seedVeteran: (player) => giveConfigured(player, "VETERAN_LAND_GOD_GOODS"),
  onLogin(player) {
    pushStars(player);
    feature.onLogin(player);
  },
  requests: [
    ...feature.requests,
    on(RefiningRequest.lottery, [LandGod], wish),
    on(RefiningRequest.update, [LandGod, null, null, LAND_GOD_KEY], tend),
    on(LandGodRequest.operate, [LandGodOp.Activate, arg.count], (player, _op, sonType) => activate(player, sonType)),
    on(LandGodRequest.operate, [LandGodOp.Show, arg.count], (player, _op, sonType) => show(player, sonType)),
  ],
  conditions: { [LAND_LOOKS_CONDITION]: (player) => Number(hasPaidLooks(worshipper(player))) },
  // Covers each type, with star 0 for those not active, so a change of stars has to be followed by
  // refreshPower, as in activate.
  attributes: (player) => landGodTypes().map((type) => levelAttrs(type, landGod.of(player).stars[type.sonType] ?? 0)),
});
