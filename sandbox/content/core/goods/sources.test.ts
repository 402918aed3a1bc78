/*
 * Checks the built goods table against the places that really hand the goods out: shops, reward
 * lists, tasks, activities and the road. The content is built and loaded first, because the table
 * of places, `LISTS`, reads the game's tables while the module is still being evaluated. It maps
 * the name of a place to a function that says whether the place gives an id, and the tests ask
 * these functions about the links and the words on each row of goods. Each test collects the
 * offenders and expects an empty list, so that a failure prints what has to be mended.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { loadGameData } from "@tests/unit/loadGameData";
import { expect, it } from "vitest";
import { DemonGifts } from "@/activity/demonDisplay/rules";
import { WEALTH_COIN } from "@/activity/wealth/rules";
import phantom from "@/advance/phantom/feature";
import type { GoodsTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { parseGoodsList } from "@/core/goods/goodsList";
import { readActivityLink } from "@/core/links/activityLinks";
import { skipDict } from "@/core/links/addJump";
import { groupBy } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import coupleShop from "@/couple/shop/feature";
import { DayPacks } from "@/draw/dayPacks/protocol";
import { MoonPack } from "@/draw/moon/protocol";
import { NewYearGifts } from "@/draw/newYear/rules";
import { DRAW_SHOP } from "@/draw/shop/protocol";
import universe from "@/draw/universe/feature";
import tips from "@/items/tips/feature";
import { chapterBossLeaves, fallsOnRoad } from "@/items/tips/loot";
import { SourceJump } from "@/items/tips/protocol";
import { CampJump, RESOURCE_TABS } from "@/pve/camps/protocol";
import { PALACE_SELL_TYPE } from "@/pvp/skyPalace/draw/protocol";
import exchange from "@/shop/exchange/feature";
import { RoundPacks } from "@/shop/frame/protocol";
import { isSoldIn, SellType } from "@/shop/goods/rules";
import { FACTORY_PRODUCT } from "@/warband/factory/protocol";
import { BAND_PACKS } from "@/warband/model/rules";
import { ensureTestContent } from "../../../../tools/build/ensureContent";
import { paths } from "../../../../tools/paths";

// Comes before the loading and before the read of `output.json`, both of which need the built
// files on disk.
await ensureTestContent();
// This can't move into a `beforeAll` hook: `listed`, `packed` and `earned` read their tables as
// soon as `LISTS` is built, which is before any hook runs.
loadGameData();
// Their links say themselves what can be had there.
for (const { register } of [tips, exchange, coupleShop, phantom, universe]) register?.();
/**
 * The names of the places by their ids. `LISTS` is keyed by these names and not by the ids, so
 * places of the same name share one entry.
 */
const names: Record<string, string> = JSON.parse(readFileSync(join(paths.tables, "data", "output.json"), "utf8"));

/** Ids beyond it lead to activities. */
const LAST_FIXED_PLACE = 10_000;

/**
 * Whether a place gives the goods of this id. The tests compare the answer with `false` and not by
 * truthiness, because a place without such a function yields `undefined`, which means unknown and
 * is let pass.
 */
type Gives = (tid: number) => boolean;

/**
 * Asks the shop only when a test calls it, unlike the helpers below, which collect their rows at
 * once.
 */
const soldIn =
  (shop: number): Gives =>
  (tid) =>
    isSoldIn(shop, tid);

/**
 * Looks for the digits of the id anywhere in the rows, so it needs to know neither the columns nor
 * how the rewards are nested in them. The match is one of text: 4123 is also found within 41235.
 */
const isIn = (lists: unknown): Gives => {
  // Serialised once, outside the returned function, as that is called again for many goods.
  const text = JSON.stringify(lists);
  return (tid) => text.includes(String(tid));
};

/** In the lists of rewards whose keys begin so. */
const listed = (...beginnings: (string | number)[]): Gives =>
  isIn(
    Object.entries(TemplateManager.getTable("previewtemp")).filter(([key]) =>
      beginnings.some((beginning) => `${key}_`.startsWith(`${beginning}_`)),
    ),
  );

/**
 * Gathers the `preview` keys of the gift packs of these kinds and looks them up as `listed` does.
 * That one adds an underscore to both sides before it compares, so the beginning 41 takes in the
 * keys `41` and `41_2` but not `412`.
 */
const packed = (...kinds: number[]): Gives =>
  listed(
    ...TemplateManager.getRows("indulgencegifttemp")
      .filter(({ mastype }) => kinds.includes(mastype))
      .map(({ preview }) => String(preview)),
  );

/** For the tasks of these lists. */
const earned = (...lists: number[]): Gives =>
  isIn(
    TemplateManager.getRows("tasktemp")
      .filter(({ tt }) => lists.includes(Number(tt)))
      .map(({ reward }) => reward),
  );

/**
 * For a place with several kinds of rewards: it lacks the goods only if none of the ways gives
 * them.
 */
const either =
  (...ways: Gives[]): Gives =>
  (tid) =>
    ways.some((gives) => gives(tid));

/** The places that the client names only for what they have, whatever the goods say. */
const lacks = (place: number, tid: number): boolean => skipDict.find(place)?.gives?.(tid) === false;

/** The other places, as the player reads their names. An activity needs no line if its own rows tell. */
const LISTS: Readonly<Record<string, Gives>> = {
  神秘商店: soldIn(SellType.Mystical),
  仙途商店: soldIn(SellType.FairyRoad),
  天宫宝阁: soldIn(PALACE_SELL_TYPE),
  灵缘商店: soldIn(DRAW_SHOP),
  聚宝商店: soldIn(SellType.JewelBowl),

  每周商店: packed(RoundPacks.Week),
  每月商店: packed(RoundPacks.Month),
  战队礼包: packed(BAND_PACKS),
  灯会礼包: packed(DayPacks.TenDay),
  灯油礼包: packed(DayPacks.FireLamp),
  月下礼包: packed(...Object.values(MoonPack)),
  新年灯会: packed(NewYearGifts.Draws),
  新年年货: packed(NewYearGifts.Shop),
  万妖录·回馈: packed(DemonGifts.Feedback),
  万妖录·礼包: packed(DemonGifts.Packs),
  万妖录·悟道: packed(DemonGifts.SixthFeedback),

  转生: earned(8),
  领域: earned(53),
  寻兽: earned(42),
  新年任务: earned(55),
  每日任务: either(earned(2), listed(2)),
  仙侣同心: either(earned(13), listed("cp_npc")),

  每日签到: listed("sign"),
  供奉土地神: listed("landgod"),
  聚宝金蟾: listed("jewelbowl"),
  光环: listed("draw_17", "draw_18"),
  问情台: listed("cptrial"),
  同心对决: listed("cppvp_win"),
  盟战: listed(443),
  仙盟对决: listed(468),
  仙盟伏魔: listed(470),
  仙盟混战: listed(501, 503, 505),
  凌霄之战: listed(447, 448, 461),
  南疆遗迹: listed("boss_32290", "boss_32291"),
  世界首领: listed("advent_step"),
  天神试炼: listed("356_1", "357_1"),
  七杀试炼: listed("356_2", "357_2"),
  破军试炼: listed("356_3", "357_3"),
  时空三界: listed("time_boss", "time_camp"),
  时空营地: listed("time_camp"),
  云游: listed("yunyou", 43, 239, 240),
  暗影秘境: listed("dsa_camp"),
  黑心工坊: listed("btf_thanks"),
  玄矿洞天: listed("mine_box", 399),
  瑶池护送: listed("escort_stage", 378),
  诸神远征: listed(512),
  诸神宝库: listed("gsd"),
  竞技场: listed(41, 255),
  跨服论道: listed(72),
  瑶池仙树: listed(391),
  剑魄灯: listed(33182),
  月光宝盒: listed(363),
  混沌魔窟: listed("chaos_floor"),
  万妖录·收妖: listed("demon_prizes", "DEMON_DISPLAY_REWARD"),
  // No rows to search here: the coin is the one thing that counts as given, so the id is compared
  // directly.
  财神赐福: (tid) => tid === WEALTH_COIN,
};

/**
 * Splits the comma-separated links of the goods. The filter has to come before the conversion,
 * since `Number` would turn an empty piece into place 0: "3,,7" becomes 3 and 7.
 */
const placesOf = ({ jumpid = "" }: GoodsTemp): number[] => jumpid.split(",").filter(Boolean).map(Number);

/** A source that lacks the goods goes unnamed, so what names no other would seem to come from nowhere. */
it("names at least one place that has the goods", () => {
  const misled = TemplateManager.getRows("goodstemp").filter((goods) => {
    const places = placesOf(goods);
    // `every` is true for an empty list, so without the check of the length all goods that have no
    // links would be reported.
    return places.length > 0 && places.every((place) => lacks(place, goods.tid));
  });
  expect(misled.map(({ tid, name }) => `${tid} ${name}`)).toEqual([]);
});

/** Each leaves its spoils once, so behind the last chapter they are no source any more. */
it("names another place than the chapters' bosses", () => {
  const misled = TemplateManager.getRows("goodstemp").filter((goods) => {
    // Places that lack the goods are dropped first. Goods that link to a boss and to a shop
    // without them are therefore caught, as only the boss remains.
    const places = placesOf(goods).filter((place) => !lacks(place, goods.tid));
    // Words in `outsrc` count as another source, so goods that have them pass even if the bosses
    // are their only link.
    return places.length > 0 && places.every((place) => place === SourceJump.ChapterBoss) && !goods.outsrc;
  });
  expect(misled.map(({ tid, name }) => `${tid} ${name}`)).toEqual([]);
});

it("tells where all that growth takes can be had", () => {
  // Only the first goods of each cost are looked at. A row without a cost adds nothing, because
  // `flatMap` drops the empty list that stands in for its id.
  const needed = new Set(
    TemplateManager.getRows("upgradetemp").flatMap(({ cost }) => parseGoodsList(cost)[0]?.tid ?? []),
  );
  // A link or words are each enough; only goods with neither are reported.
  const untold = TemplateManager.getRows("goodstemp").filter(
    ({ tid, jumpid, outsrc }) => needed.has(tid) && !jumpid && !outsrc,
  );
  expect(untold.map(({ tid, name }) => `${tid} ${name}`)).toEqual([]);
});

it("leads from what a shop, a draw or the auction takes to where it is spent", () => {
  // Both costs of a draw count. Each is split into groups of numbers, of which the second is taken
  // as the id of the goods.
  const prices = TemplateManager.getRows("lucktemp").flatMap(({ cost1, cost2 }) =>
    [cost1, cost2].flatMap((cost) => StringUtil.getDoubleNumArrBySplit(cost ?? "").map(([, tid = 0]) => tid)),
  );
  const currencies = TemplateManager.getRows("shopgoodstemp").map(({ moneytype1 }) => Number(moneytype1));
  // What is spent all over the game, and what comes from where it is spent, so that its source leads there.
  const needsNoLink: readonly number[] = [Currency.point, Currency.gold, FACTORY_PRODUCT];
  // The set joins the prices of the draws and the shops, with `lingyu` added by hand, and then
  // loses what needs no link. As a set it also drops the many repeats among the shop rows.
  const taken = new Set([...prices, ...currencies, Currency.lingyu].filter((tid) => !needsNoLink.includes(tid)));
  const stranded = TemplateManager.getRows("goodstemp").filter(({ tid, fucjumpid }) => taken.has(tid) && !fucjumpid);
  expect(taken.size).toBeGreaterThan(0);
  expect(stranded.map(({ tid, name }) => `${tid} ${name}`)).toEqual([]);
});

it("sends nobody to a shop, a mode or an activity for goods that it doesn't give", () => {
  const activities = groupBy(TemplateManager.getRows("funnytemp"), ({ type }) => type);
  // The entry in `LISTS` goes first, so a line there overrides an activity's own rows. Without
  // one, an id above `LAST_FIXED_PLACE` is judged by the rows of its activity, and any other place
  // stays unjudged.
  const givesAt = (place: number): Gives | undefined => {
    // All rows of the activity's type are searched together, so goods given by a single edition
    // are enough for the link to stand.
    const editions = place > LAST_FIXED_PLACE ? activities[readActivityLink(place).type] : undefined;
    return LISTS[names[place] ?? ""] ?? (editions && isIn(editions));
  };
  const misled = TemplateManager.getRows("goodstemp").flatMap((goods) =>
    placesOf(goods)
      .filter((place) => givesAt(place)?.(goods.tid) === false)
      .map((place) => `${goods.tid} ${goods.name}: ${names[place]}`),
  );
  expect(misled).toEqual([]);
  // A key of `LISTS` that is no place's name would never be looked up, and its check would lapse
  // in silence, for instance after a place was renamed.
  expect(Object.keys(LISTS).filter((name) => !Object.values(names).includes(name))).toEqual([]);
});

it("tells in words of no place that lacks the goods", () => {
  // Keyed by the exact words in `outsrc`. Words that are not among them give `undefined` and so
  // are not judged.
  const told: Readonly<Record<string, Gives>> = {
    关卡挂机掉落: fallsOnRoad,
    挂机奇遇: fallsOnRoad,
    首领掉落: chapterBossLeaves,
  };
  const misled = TemplateManager.getRows("goodstemp").filter(({ tid, outsrc = "" }) =>
    outsrc.split(";").some((place) => told[place]?.(tid) === false),
  );
  expect(misled.map(({ tid, name }) => `${tid} ${name}`)).toEqual([]);
});

it("names each resource camp among the sources of what it chiefly gives", () => {
  const untold = RESOURCE_TABS.filter(({ type, name }) => {
    const camp = TemplateManager.getRows("camptemp").find((row) => row.type === type);
    // The first entry of `sp1` is taken as what the camp chiefly gives; the others are not
    // checked.
    const [chief] = parseGoodsList(camp?.sp1);
    const { jumpid = "" } = TemplateManager.getGoodsTempsById(chief?.tid ?? 0) ?? {};
    // Compared as text, because the pieces of `jumpid` are strings while the camp's place is
    // converted here.
    return !jumpid.split(",").includes(String(CampJump[name]));
  });
  expect(untold).toEqual([]);
});

it("leads to the road, if anywhere, for all that falls there", () => {
  const finds = new Set(TemplateManager.getRows("droptemp").flatMap((drop) => drop.goods));
  const untold = TemplateManager.getRows("goodstemp").filter((goods) => {
    const places = placesOf(goods);
    // Goods without any link pass. Those that link somewhere must name the road among their
    // places, whatever else they name.
    return finds.has(goods.tid) && places.length > 0 && !places.includes(SourceJump.Road);
  });
  expect(untold.map(({ tid, name }) => `${tid} ${name}`)).toEqual([]);
});
