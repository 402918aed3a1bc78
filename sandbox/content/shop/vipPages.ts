/*
 * Builds the content of the noble pages: what each grade grants, the titles, gifts and banners
 * drawn for them, and their wording. PRIVILEGES is the one source for the lists, and holds a
 * privilege only under the first grade that has it. privilegesOf turns it into a full page per
 * grade by adding what the lower grades gave. GIFTS sets both the chests and the tones that
 * tipBanner paints with. All of it is worked out once, when the module loads, and handed to
 * defineContent as plain data.
 */
import { sequence } from "@/core/utils/lists";
import { VipJump } from "@/shop/vip/protocol";
import type { VipPrivilege } from "@/shop/vip/views/vipRows";
import { getVipBanner } from "@/shop/vip/vipArt";
import { alpha, shades, type Tone } from "../art/color";
import { halo, metal, vertical } from "../art/gradients";
import { emblem } from "../art/icon";
import { luckyCloud, rays } from "../art/ornaments";
import { picture } from "../art/picture";
import { card } from "../art/recipes/card";
import { pageTitle } from "../art/recipes/lettering";
import { treasure } from "../art/recipes/treasure";
import { circle, rect } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { vipName } from "../core/privilegeRows";

/**
 * Sets how many pages and banners are made. PRIVILEGES stops at 10, so grades 11 to 20 add only
 * their gift and reward lines to what they inherit.
 */
const HIGHEST = 20;

/** What the features grant, by the first grade that has it. Gifts and rewards come with every grade. */
const PRIVILEGES: Record<number, string[]> = {
  1: [
    "开启贵族商店",
    "典藏青云套装部件，逐级解锁",
    "秘境与迷宫可扫荡已通关的层数",
    "贵族首领一阶开放",
    "装备的贵族宝石孔，逐级开启",
    "七日登录时，另领一份贵族登录礼",
    "贵族专属表情，逐级解锁",
    "乾坤宝库每日抽取次数，每级+10",
    "段位赛最高段位可越级挑战榜首",
    "可结缘悟道、聚宝秘境的灵宠",
    "零元购第三份礼包开放",
  ],
  2: [
    "挂机经验与铜钱+10%",
    "炼妖成果一键领取",
    "提前与好友私聊",
    "个人首领可扫荡",
    "首领殿每日可多购2次挑战",
    "御风、淬锋、灵宝三塔每日免费扫荡+1",
    "猎妖营匣位+1",
    "获封贵族称号，逐级晋升",
    "奇遇中的封印宝匣无需等待",
    "奇遇中的狐仙牌局可全部收下",
    "可结缘炼材秘境、魔窟的灵宠",
    "零元购第四份礼包开放",
  ],
  3: [
    "挂机扫荡次数+1",
    "炼妖炉多开一格",
    "每日熔魄上限+100",
    "提前在世界频道发言",
    "魔窟可一次领取三倍战利品",
    "贵族首领二阶、终极魔王二阶开放",
    "试炼首领奖励一键领取",
    "式神血脉传承开放第二组式神",
    "战神战令可激活",
    "碾压秘境时，计入的战力+10%",
    "奇遇中的石中古剑可直接拔出",
    "每日登录礼另有贵族份",
    "击败过的一阶贵族首领可直接碾压",
    "可结缘熔炼的灵宠",
  ],
  4: [
    "每场战斗可免费立即复活1次",
    "奇遇答题时看见正解",
    "装备背包将满时，自动熔炼多余的装备",
    "典藏紫霄套装部件，逐级解锁",
    "挂机经验与铜钱再+10%",
    "首领殿每日幸运次数+1",
    "每日可免费唤醒一位贵族试炼首领",
    "土地庙、神兽灵炉各多开一格",
    "瑶池护送时，每枚点星符必定升星",
    "仙法第六格提前开启",
    "访仙签到另领贵族厚礼",
    "可结缘迷宫的灵宠，与魔窟更高阶的灵宠",
  ],
  5: [
    "挂机仙缘与灵气+10%",
    "光环与灵卵积攒加快20%",
    "光环容量+20%",
    "个人首领每日奖励+1",
    "魔窟每日幸运次数+2",
    "猎妖营匣位再+1",
    "贵族首领三阶开放",
    "可多派一位仙童历练",
    "战队赛季开服首日即可进入",
    "击败过的二阶贵族首领可直接碾压",
    "奇谈秘闻可扫荡",
  ],
  6: [
    "挂机经验与铜钱再+10%",
    "可挑战凌霄天帝，问鼎天宫",
    "首领殿每日可再多购4次挑战",
    "终极魔王三阶开放",
    "幻魔营每日幸运次数+2",
    "猎妖营的普通宝匣无需等待",
    "摘星楼可自动摘星",
    "新年秘境、万妖录讨妖可直接碾压",
    "碾压秘境时，计入的战力再+10%",
  ],
  7: [
    "每场战斗可再免费复活1次",
    "炼妖炉再开一格",
    "典藏赤焰套装部件，逐级解锁",
    "创立仙盟时可自定盟名",
    "击败过的三阶贵族首领可直接碾压",
  ],
  8: [
    "挂机仙缘与灵气再+10%",
    "光环与灵卵积攒再快30%",
    "光环容量再+30%",
    "土地庙、神兽灵炉各再开一格",
    "最后一个御剑位开放",
    "贵族首领四阶开放",
    "龙神许愿可快速进行",
    "万妖录守关可直接碾压",
  ],
  9: ["登峰自选中可取贵族之选"],
  10: ["击败过的四阶贵族首领可直接碾压"],
};

/**
 * The tag goes into the text itself, so whatever shows vip_desc has to render font markup.
 */
const colored = (text: string) => `<font color=#f5c65a>${text}</font>`;

/**
 * The new privileges come first, then the inherited ones. Grade 2 gets 14 new lines, two for its
 * gift and reward and twelve of its own, followed by the 11 of grade 1.
 */
function privilegesOf(grade: number): VipPrivilege[] {
  // These two lines name the grade, so they are built here and not kept in PRIVILEGES. For the
  // same reason a higher grade doesn't inherit them.
  const own = [`可购买${vipName(grade)}超值礼包`, `领取${vipName(grade)}晋升奖励`, ...(PRIVILEGES[grade] ?? [])];
  // Reversed so that the nearest grade leads: grade 4 lists what came with 3, then 2, then 1.
  // Grades without an entry add nothing.
  const inherited = sequence(grade - 1, 1)
    .reverse()
    .flatMap((lower) => PRIVILEGES[lower] ?? []);
  // Inherited lines carry neither the colour nor isNew, which is how a page tells the two parts
  // apart.
  return [...own.map((desc) => ({ desc: colored(desc), isNew: true })), ...inherited.map((desc) => ({ desc }))];
}

/**
 * The position counts twice. It numbers the frames vip_gift_0 to vip_gift_5, with 2 to 7 gems, and
 * it picks the banner's tone by a quarter of the grade, rounded down: grades 1 to 3 are jade, 4 to
 * 7 cyan, 16 to 19 red and 20 gold. Beyond the list, from grade 24, the tone would fall back to
 * gold.
 */
const GIFTS: [subject: string, tone: Tone][] = [
  ["chest", "jade"],
  ["locked-chest", "cyan"],
  ["open-chest", "violet"],
  ["open-treasure-chest", "orange"],
  ["phoenix-crown", "red"],
  ["imperial-crown", "gold"],
];

/** A scroll on a cloud, with room for an item and the name of its grade. */
function tipBanner(tone: Tone) {
  const { light, base, dark } = shades(tone);
  // Painted from back to front: the glow, the scroll, then the clouds over its lower edge.
  return picture(116, 128, () => [
    circle(58, 54, 56, { fill: halo(light, 0.7) }),
    rect(14, 12, 88, 104, { rx: 10, fill: vertical(base, dark), stroke: metal("gold"), strokeWidth: 2 }),
    luckyCloud(28, 112, 62, vertical(0xffffff, light), alpha(dark, 0.7)),
    luckyCloud(90, 114, -56, vertical(0xffffff, light), alpha(dark, 0.7)),
  ]);
}

/** Behind the card that celebrates a new grade. */
const honours = picture(360, 360, () => {
  // The fill is none so that the halo drawn before the rings stays visible through them.
  const ring = { fill: "none", stroke: metal("gold") };
  // Clouds come in pairs about the middle at 180, with the sign of the span turned for the right
  // one: 62 and 298, 54 and 306.
  const cloud = (x: number, y: number, span: number) => luckyCloud(x, y, span, vertical(0xfffaec, 0xf4c45c), 0x8a5a1c);
  return [
    rays(180, 180, 178, 0xffe6b0, 22),
    circle(180, 180, 166, { fill: halo(0xffb45c, 0.8) }),
    circle(180, 180, 158, { ...ring, strokeWidth: 6 }),
    circle(180, 180, 146, { ...ring, strokeWidth: 3, strokeDasharray: "2 9" }),
    [cloud(62, 286, 116), cloud(298, 286, -116), cloud(54, 92, 76), cloud(306, 92, -76)],
  ];
});

const superCard = card("dragon-head", "violet", { name: "至尊特权" });

/**
 * The VipFrame group refers to the vip_desc table as vip_desc_json, so the two names have to
 * change together.
 */
export default defineContent({
  json: {
    vip_desc: Object.fromEntries(sequence(HIGHEST, 1).map((grade) => [grade, privilegesOf(grade)])),
    output: { [VipJump]: "贵族礼包" },
  },
  groups: { VipFrame: ["vip_desc_json"] },
  sheets: {
    vip: {
      group: ["VipFrame", "VippreFrame"],
      frames: {
        vip_title_1: pageTitle("贵族礼包"),
        vip_title_2: pageTitle("贵族特权"),
        vip_title_3: pageTitle("至尊礼包"),
        vip_title_4: pageTitle("至尊特权"),
        vip_i1: picture(24, 24, () => emblem("check-mark", 12, 12, 18, "silver")),
        vip_i2: picture(24, 24, () => emblem("round-star", 12, 12, 22)),
        ...Object.fromEntries(
          GIFTS.map(([subject, tone], index) => [`vip_gift_${index}`, treasure(subject, tone, { gems: 2 + index })]),
        ),
      },
    },
    vipup: { group: "VipUpTipPop", frames: { vip_up_honours: honours, vip_up_super: superCard } },
  },
  files: Object.fromEntries(
    sequence(HIGHEST, 1).map((grade) => [getVipBanner(grade), tipBanner(GIFTS[Math.floor(grade / 4)]?.[1] ?? "gold")]),
  ),
  texts: {
    vip_badge: "V{}",
    vip_badge_super: "SV{}",
    vip_tab_gifts: "礼包",
    vip_tab_powers: "特权",
    vip_full: "已满级",
    vip_exp_bar: "贵族经验 {}/{}",
    vip2: "已是至高贵族",
    vip17: "再充值{}元，晋升{}",
    vip_exp_missing: "再得{}贵族经验，晋升{}",
    vip_gift_title: "{}礼包",
    vip_gift_returns: "{}后再次上架",
    vip_power_title: "{}特权",
    vip_reward: "晋升奖励",
    vippre2: "查看{}特权",
    vippre_title: "贵族预告",
    vippre_desc: "晋升{}，即可领取",
    vippre_pack: "另可半价购得",
    vippre_top: "尊贵之名，三界皆知",
    shop14: "原价{}",
  },
});
