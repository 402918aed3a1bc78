/*
 * Supplies the cases for activities that ask for deeds, sell packs or live in frames and popups of
 * their own. Deeds are counted straight on the server and goods are handed over, so nothing has to
 * be played for them. An entry without open or claim relies on the fortnight journey's
 * openFunnyFrame and its tap on the first claimBtn; a null claim leaves out both the tap and the
 * check that something was paid.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { countActivity } from "@sandbox/server/activity/activities";
import type { Game } from "@tests/driver";
import { receive } from "@tests/support/steps";
import { ActivityType } from "@/activity/model/ActivityType";
import { WEEK_ENTRIES } from "@/activity/weekEntries/rules";
import type { PopupId, ScreenId } from "@/core/ui/screens/screenTypes";
import { UIConst } from "@/core/ui/UIConst";
import { GIFT_CODE_ACTIVITY } from "@/guide/codes/rules";
import { countThen, defineActivityCases } from "./defineActivityCases";

/**
 * The extra parameters reach $open as one array. The week's entries thus pass [type], and a frame
 * named without parameters gets an empty array.
 */
const frame = (id: ScreenId, ...params: unknown[]) => ({
  open: (game: Game) => game.evaluate(({ App }, [id, params]) => App.ui.$open(id, params), [id, params] as const),
});
/**
 * With a type, the popup gets the activity of that type, looked up in the page at the moment of
 * opening; without one it gets an empty list. The test is for undefined, so a type of 0 would
 * still count as given.
 */
const popup = (id: PopupId, type?: number) => ({
  open: (game: Game) =>
    game.evaluate(
      ({ App }, [id, type]) =>
        void App.ui.showPopupByName(id, type === undefined ? [] : [App.funny.getExistFunnyVoByType(type)]),
      [id, type] as const,
    ),
});

const { SlayTasks, ComposeTasks, BossTasks, DiligenceTasks } = ActivityType;
const { RefiningTasks, CompanionDrawTasks, SuitDrawTasks, OfferingTasks } = ActivityType;
/** Activities that ask for one deed, and how often at first. */
const DEEDS = [
  [SlayTasks, 200],
  [ComposeTasks, 3],
  [BossTasks, 2],
  [DiligenceTasks, 5],
  [RefiningTasks, 3],
  [CompanionDrawTasks, 5],
  [SuitDrawTasks, 1],
  [OfferingTasks, 3],
] as const;

/**
 * The entries made from DEEDS come first. A type that is also named further down would take the
 * later entry whole, without its counted deeds, since the two are not merged.
 */
export default defineActivityCases({
  ...Object.fromEntries(
    DEEDS.map(([type, times]) => [
      type,
      { earn: (game: Game) => game.onServer((player) => countActivity(player, type, times)) },
    ]),
  ),
  [ActivityType.Exchange]: { earn: (game) => receive(game, SampleGoods.curio(3), 10), claim: countThen },
  [ActivityType.DiscountShop]: { claim: countThen },
  [ActivityType.StrengthenTasks]: {
    earn: (game) => game.onServer((player) => countActivity(player, ActivityType.StrengthenTasks, 5)),
  },
  [ActivityType.SmeltTasks]: {
    earn: (game) => game.onServer((player) => countActivity(player, ActivityType.SmeltTasks, 20)),
  },
  [ActivityType.DrawTasks]: {
    earn: (game) => game.onServer((player) => countActivity(player, ActivityType.DrawTasks, 10)),
  },
  // Its days show its page, where all the week's summons count.
  [ActivityType.SummonTasks]: { open: async () => {}, claim: null },
  [ActivityType.SummonDays]: {
    // The summons are counted under SummonTasks and not under this entry's own type, because it is
    // the page of SummonTasks that gets opened.
    earn: (game) => game.onServer((player) => countActivity(player, ActivityType.SummonTasks, 10)),
    // The reward is taken while opening. The journey would compare the tiers of SummonDays before
    // and after a claim, but the button tapped here is on the page of SummonTasks.
    async open(game) {
      await game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyFrame(0, type), ActivityType.SummonTasks);
      await game.tap("claimBtn[0]");
    },
    claim: null,
  },
  [ActivityType.FieldBosses]: {
    earn: (game) => game.onServer((player) => countActivity(player, ActivityType.FieldBosses, 1)),
  },
  [ActivityType.FloorExchange]: { claim: (game) => game.tap("SelExChangeGoodsItem[0] > buyBtn") },
  [ActivityType.TieredCharge]: {
    // The box is tapped before the button, so the journey's single default tap would not do.
    async claim(game) {
      await game.tap("boxes0");
      await game.tap("claimBtn[0]");
    },
  },
  [ActivityType.SuperDiscount]: { claim: (game) => game.tap("SouthRelicPackItem[0] > buyBtn") },
  [ActivityType.SpecialOffer]: { ...frame("SpecialOfferFrame"), claim: (game) => game.tap("buyBtn[0]") },
  [ActivityType.CultivationPack]: { ...frame("XiuXianPackFrame"), claim: null },
  [ActivityType.FavourPack]: { ...popup("FavourPack1PopUI"), claim: null },
  [ActivityType.DirectBuyGift]: { ...popup("DirectBuyGiftPop"), claim: null },
  [ActivityType.PushedPack]: { ...popup("PushPackFrame2", ActivityType.PushedPack), claim: null },
  [ActivityType.LoginPop]: { ...popup("LoginPopFunnyUI", ActivityType.LoginPop), claim: null },
  [ActivityType.SuperMember]: { ...popup("SuperMemberPop"), claim: (game) => game.tap("qrCodeIcon") },
  ...Object.fromEntries(WEEK_ENTRIES.map((type) => [type, { ...frame("WeekEnterFrame", type), claim: null }])),
  [ActivityType.NewVersionGift]: {
    ...frame(UIConst.FAIRYWELFARE, "newVersion"),
    // The selector names the view because the frame is shared: the gift codes open the same one,
    // without the parameter.
    claim: (game) => game.tap("NewVersionView > boxBtn"),
  },
  [GIFT_CODE_ACTIVITY]: { ...frame(UIConst.FAIRYWELFARE), claim: null },
  [ActivityType.Flowers]: { ...frame("FlowerRankFrame"), claim: null },
  [ActivityType.FlowerSendRank]: { ...frame("FlowerRankFrame"), claim: null },
  [ActivityType.FlowerReceiveRank]: { ...frame("FlowerRankFrame"), claim: null },
});
