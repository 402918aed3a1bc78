/*
 * Supplies the goods, slot conditions, previews, seat pictures and texts of the beast's furnace.
 * One list of herbs feeds two tables: each herb's goods row carries a key in p9, and previewtemp
 * holds that herb's yields under the same key. The goods go to defineContent first, and the
 * tables, frames and texts are added beside them.
 */
import { BagType } from "@/core/goods/BagType";
import { RefiningPrivilege } from "@/items/refining/rules";
import { BEAST_EXP, BEAST_JUMP, BEAST_SPEED_UP, SKIN_POINT } from "@/warband/beast/rules";
import { BAND_JUMP } from "@/warband/model/rules";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { gold, points, prize, whetstones } from "../guide/daily/prizes";
import { litSeat, plus, seat } from "../items/refining/pictures";
import { BAND_CHAPTER } from "./chapters";

/** What the beast's furnace refines. */
export const BandHerb = { grass: 300232111, moonstone: 300232112, bone: 300232113 } as const;

const food = (count: number) => ({ tid: BEAST_EXP, count });
const souls = (count: number) => ({ tid: SKIN_POINT, count });

/**
 * The key comes from the place in the list, so the first herb gets band_herb_1. Reordering the
 * herbs moves the keys in both tables together, since both read this mapped list.
 */
const HERBS = [
  {
    tid: BandHerb.grass,
    name: "灵犀草",
    qua: 4,
    minutes: 10,
    art: goodsIcon("high-grass", "jade"),
    outsrc: "战队签到、远征、接力与战队宝藏",
    yields: prize(food(2), gold(5000)),
  },
  {
    tid: BandHerb.moonstone,
    name: "月华石",
    qua: 5,
    minutes: 40,
    art: goodsIcon("crystal-growth", "silver"),
    outsrc: "战队远征、接力与战队宝藏",
    yields: prize(food(6), whetstones(10)),
  },
  {
    tid: BandHerb.bone,
    name: "天兽遗骨",
    qua: 6,
    minutes: 120,
    art: goodsIcon("crossed-bones", "violet"),
    outsrc: "战队宝藏、工坊商店",
    yields: prize(food(10), souls(10), points(10)),
  },
].map((herb, index) => ({ ...herb, key: `band_herb_${index + 1}` }));

/**
 * Herbs state their time in minutes, but p2 holds seconds: 10 minutes become 600 and 120 become
 * 7200. The description is built from the same minutes, so the two agree.
 */
const goods = defineGoods([
  ...HERBS.map(({ tid, name, qua, art, outsrc, minutes, key }) => ({
    tid,
    name,
    qua,
    art,
    nbtype: BagType.EudemonFurnace,
    jumpid: String(BAND_JUMP),
    fucjumpid: BEAST_JUMP,
    outsrc,
    p2: minutes * 60,
    p9: key,
    desc: `放入护队神兽的灵炉，炼化${minutes}分钟后可获得：`,
  })),
  {
    tid: BEAST_SPEED_UP,
    name: "灵炉时光",
    qua: 5,
    jumpid: String(BAND_JUMP),
    fucjumpid: BEAST_JUMP,
    outsrc: "战队签到与远征",
    art: goodsIcon("hourglass", "violet"),
    desc: "可缩短神兽灵炉的等待，以秒计。",
  },
]);

/**
 * Two slots open at BAND_CHAPTER, the third 14 chapters later and the last two at VIP 4 and 8.
 * Each desc stands after the spread, so it wins over one that allOf might bring.
 */
const slots = [
  ...[BAND_CHAPTER, BAND_CHAPTER, BAND_CHAPTER + 14].map((chapter) => ({
    ...allOf(atChapter(chapter)),
    desc: `第${chapter}关开启`,
  })),
  ...[4, 8].map((grade) => ({ ...allOf(atVip(grade)), desc: `VIP${grade}开启` })),
];

export default defineContent(goods, {
  tables: {
    privilegetemp: privilegeRows(RefiningPrivilege.BeastSlots, 1, slots),
    previewtemp: Object.fromEntries(HERBS.map(({ key, yields }) => [key, yields])),
  },
  sheets: {
    battleteam: {
      group: "screens",
      frames: { furnace_seat: seat, furnace_seat_lit: litSeat, furnace_add: plus },
    },
  },
  texts: {
    band_furnace: "神兽灵炉",
    band_furnace_none: "暂无可炼化的灵材，参与战队玩法可获得",
    band_furnace_speed_source: "参与战队玩法可获得灵炉时光",
  },
});
