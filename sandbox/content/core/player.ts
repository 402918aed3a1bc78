/*
 * Builds the level track of the player: the experience and the attributes of levels 1 to 300, with
 * the price of a new name and some texts. Both tables come from the one list `levels`, so they
 * stay equally long.
 */
import { LEVEL_TRACK } from "@/core/player/rules";
import { defineContent, rowsBy } from "../build/defineContent";
import { attributeRecord } from "./attributeRecord";
import { SampleGoods } from "./goods/sampleGoods";
import { upgradeTrack } from "./upgradeTrack";

const TOP_LEVEL = 300;
const LEVEL_ATTRS = 30101000;
const RENAME_PRICE = 200;

/** The levels of the first chapters, which are over in minutes. Those that follow count on a night's income, too. */
const QUICK_LEVELS = 28;

/**
 * The total for this many levels, not the step from one to the next. One level takes 100 + 20 =
 * 120, and 28 take 2800 + 439040 = 441840. The last term is zero up to there; the 29th level adds
 * 6000 × (841 − 784) = 342000.
 */
function experienceAfter(levels: number): number {
  const quick = Math.min(levels, QUICK_LEVELS);
  return 100 * quick + 20 * quick ** 3 + 6000 * (Math.max(levels, quick) ** 2 - quick ** 2);
}

/**
 * A level asks for the total of the levels before it, so level 1 needs 0.
 */
const levels = upgradeTrack({ ...LEVEL_TRACK, maxgrade: TOP_LEVEL }, (level) => ({
  attrid: LEVEL_ATTRS,
  needgp: experienceAfter(level - 1),
}));

const attributesAt = (level: number) =>
  attributeRecord({ hp: 900 + 100 * level, atk: 45 + 5 * level, def: 18 + 2 * level, hit: level, dodge: level });

export default defineContent({
  tables: {
    upgradetemp: rowsBy("tid", levels),
    attrtemp: Object.fromEntries(levels.map((_, index) => [LEVEL_ATTRS + index + 1, attributesAt(index + 1)])),
  },
  config: { CHANGE_NAME_CON: `${SampleGoods.renameCard},${RENAME_PRICE}` },
  texts: {
    rename100: "这个名字不合规范，请换一个",
    rename101: "这个名字已被他人使用",
    rename102: "改名卡或仙玉不足",
    rename103: "名字和性别都没有变化",
    equip_bag_full: "背包空间不足，请先熔炼或分解装备",
    4: "充值暂未开放",
    recharge25: "是否使用一张{}元代金券付款？",
    oneyuan02: "该档位已经提现过了",
    red_envelopes44: "提现申请已提交",
  },
});
