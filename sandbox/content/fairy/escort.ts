/*
 * Defines an escort mode in which players send treasure boxes across a pool and rob those of
 * others. Boxes, score stages and revenge rewards are listed as compact data, then spread into
 * preview rows, config strings and picture frames. A box's star is its position in the list plus
 * one, and that number links its prize, its travel time and its two frames. Ids and preview keys
 * come from the shared protocol and rules modules, so the content here only fills them in. The
 * goods and the opening condition are built first and merged in the final call.
 */
import { TipButton } from "@/core/goods/goodsKinds";
import { IconManager } from "@/core/resources/IconManager";
import { UIConst } from "@/core/ui/UIConst";
import { ESCORT_JUMP, ESCORT_TICKET, ESCORT_TICKET_KIND, STAR_TOKEN } from "@/fairy/escort/protocol";
import { CONVOY_GOODS, ESCORT_BOUNTIES, STAR_PRIVILEGE, stageGoods, starGoods } from "@/fairy/escort/rules";
import { MODE_SWITCHES, RoadGoods, RoadJump, RoadMode } from "@/fairy/road/protocol";
import { REVENGE_KINDS, revengeGoods } from "@/pvp/shared/revenge/rules";
import { BonesData } from "@/widgets/bones/BonesData";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { lettering } from "../art/recipes/lettering";
import { pageScenery } from "../art/recipes/pageScenery";
import { treasure } from "../art/recipes/treasure";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { inOrder } from "../core/inOrder";
import { allOf, atChapter, atVip, privilegeRows } from "../core/privilegeRows";
import { allDay } from "../guide/daily/modeTimes";
import { gold, points, prize } from "../guide/daily/prizes";
import { creatureStill } from "../world/creatures/recipes";
import { BOSSES } from "../world/creatures/roster";
import { pool, water } from "./jadePool";
import { ROAD_CHAPTER } from "./road/chapters";
import { roadMode } from "./road/roadMode";

/**
 * Goods shared with the other road modes. Of these, coin is in every prize built here, while the
 * rarer ones appear only in the better boxes and the last stage.
 */
const { coin, incense, essence, sigil, scripture } = RoadGoods;
/**
 * Shorthand for one goods entry, so that a prize can mix road goods with the gold and points
 * helpers in a single line.
 */
const of = (tid: number, count: number) => ({ tid, count });

/** By star: the box, what it is called, the minutes of its way, and what it holds. */
const BOXES: readonly [subject: Subject, tone: Tone, name: string, minutes: number, goods: string][] = [
  ["locked-chest", "green", "青木箱", 15, prize(of(coin, 20), of(incense, 20), gold(100_000))],
  ["chest", "blue", "碧玉箱", 25, prize(of(coin, 32), of(essence, 20), gold(160_000))],
  ["open-treasure-chest", "violet", "紫晶箱", 40, prize(of(coin, 50), of(essence, 30), of(scripture, 10), points(50))],
  ["imperial-crown", "gold", "天赐宝箱", 60, prize(of(coin, 80), of(sigil, 10), of(scripture, 20), points(100))],
];
/**
 * Score stages of a day, in rising order. The scores go to the config as "2,5,9" and the prizes to
 * the preview table under stageGoods(1) to stageGoods(3), so the two match by position only. The
 * texts give a claimed box its star in points and a robbery one point: a four-star box and one
 * robbery make 5, which reaches the second stage.
 */
const STAGES: readonly [score: number, goods: string][] = [
  [2, prize(of(coin, 5), of(STAR_TOKEN, 2))],
  [5, prize(of(coin, 10), of(STAR_TOKEN, 3), points(30))],
  [9, prize(of(coin, 20), of(sigil, 2), points(60))],
];

/**
 * The ticket is the one that can be used from its tip: it carries the Use button, and
 * ESCORT_TICKET_KIND in p1 says what kind of use that is. The star token has no button and leads
 * to the escort through fucjumpid instead. Where goods come from several places, as the token
 * does, the jumps are joined with commas.
 */
const goods = defineGoods([
  {
    tid: ESCORT_TICKET,
    name: "护送令",
    qua: 4,
    desc: "使用后增加一次瑶池护送次数。",
    p1: ESCORT_TICKET_KIND,
    p8: TipButton.Use,
    jumpid: String(RoadJump.Shop),
    art: goodsIcon("scroll-unfurled", "jade", { mark: "护" }),
  },
  {
    tid: STAR_TOKEN,
    name: "点星符",
    qua: 4,
    desc: "瑶池护送时点化宝箱，可使其升星。",
    jumpid: [RoadJump.Shop, ESCORT_JUMP].join(),
    fucjumpid: ESCORT_JUMP,
    art: goodsIcon("star-formation", "blue"),
  },
]);
/**
 * The switch is looked up by road mode, and the chapter is counted from ROAD_CHAPTER, so this mode
 * stays two chapters behind the road if that chapter moves.
 */
const functions = defineFunctions([
  { id: MODE_SWITCHES[RoadMode.JadePool], name: "瑶池护送", opens: atChapter(ROAD_CHAPTER + 2) },
]);

/**
 * Minutes become seconds paired with the star, which gives "900,1|1500,2|2400,3|3600,4". Revenge
 * prizes grow with the kind's number: kind 1 gives 20 coins, 2 star tokens and 60,000 gold. Box
 * frames count from 1, but the gems take the bare index, so the plainest box has none and the
 * fourth has three. The rules text repeats numbers from the config, three escorts and five
 * robberies a day, and has to be edited along with JADE_POOL_DAY_COUNT.
 */
export default defineContent(functions, goods, {
  tables: {
    modeltimetemp: allDay(ESCORT_JUMP),
    privilegetemp: privilegeRows(...STAR_PRIVILEGE, [allOf(atVip(4))]),
    previewtemp: {
      ...Object.fromEntries(BOXES.map(([, , , , held], index) => [starGoods(index + 1), held])),
      ...Object.fromEntries(STAGES.map(([, held], index) => [stageGoods(index + 1), held])),
      ...Object.fromEntries(
        REVENGE_KINDS.map((kind) => [
          revengeGoods(ESCORT_BOUNTIES, kind),
          prize(of(coin, 10 + 10 * kind), of(STAR_TOKEN, 1 + kind), gold(30_000 * (kind + 1))),
        ]),
      ),
      [CONVOY_GOODS]: prize(of(coin, 10), of(STAR_TOKEN, 2), points(20)),
    },
  },
  config: {
    JADE_POOL_DAY_COUNT: inOrder({ robberies: 5, escorts: 3 }),
    JADE_POOL_TIME_BY_QUALITY: BOXES.map(([, , , minutes], index) => [minutes * 60, index + 1].join()).join("|"),
    JADE_POOL_REFRESH: "40",
    JADE_POOL_LOOK: "0,0,10,20,30,40",
    JADE_POOL_PRICES: inOrder({ forSale: 2, price: 40, priceOfMinute: 1 }),
    JADE_POOL_STAGES: STAGES.map(([score]) => score).join(),
    VETERAN_ESCORT_GOODS: `${STAR_TOKEN},30|${ESCORT_TICKET},2`,
  },
  files: roadMode(RoadMode.JadePool, "瑶池护送", "护宝过瑶池，亦可劫他人之宝", ["lotus", "cyan"]),
  sheets: {
    yaochiescort: {
      group: UIConst.YAO_CHI,
      frames: {
        escort_convoy: treasure(creatureStill(BOSSES.whiteDragon.creature), "cyan", { size: 190, gems: 4 }),
        ...Object.fromEntries(
          BOXES.flatMap(([subject, tone, name], index) => [
            [`escort_box_${index + 1}`, treasure(subject, tone, { size: 190, gems: index })],
            [`escort_name_${index + 1}`, lettering(name, { size: 28, tone })],
          ]),
        ),
      },
    },
  },
  images: { ...pageScenery({ escort: ["forest", 0.5, "bridge"] }), "escort_water.jpg": water },
  skeletons: { [IconManager.getBonesByName(BonesData.yaochi)]: pool },
  json: {
    output: { [ESCORT_JUMP]: "瑶池护送" },
    desc: {
      ESCORT:
        "1.每日可护送三次宝箱。宝箱星级越高，路途越长，所藏越丰。<br>2.使用点星符可点化宝箱升星，贵族特权可使其必定升星。<br>3.途中宝箱可能遭劫，每次失去一成，至多被劫两次；宝箱到达后便安全了。<br>4.点选他人的宝箱即可劫宝，每日五次，同一宝箱只可劫一次。<br>5.天庭宝船每日经过一次，劫之不伤和气。",
    },
  },
  texts: {
    escort_title: "瑶池护送",
    escort_box: "我的宝箱",
    escort_own: "我的宝箱",
    escort_arrives: "{}后到达",
    escort_hurry: "立即到达",
    escort_hurry_ask: "是否花费<font color={}>{}</font>仙玉，令宝箱立即到达？",
    escort_claim: "领取宝箱",
    escort_call: "召来宝船",
    escort_vip: "前往",
    escort_robberies: "劫宝次数：<font color={}>{}/{}</font>",
    escort_rob: "是否劫取<font color=#f5c65a>{}</font>的{}星宝箱？",
    escort_rob_convoy: "<font color=#f5c65a>{}</font>护着天庭宝船经过，是否一试身手？",
    escort_guard: "对方战力：<font color={}>{}</font>",
    escort_share: "途中每被劫一次，便失去一成",
    escort_stage: "今日积分达到{}",
    escort_stage_how: "领取宝箱得其星级的积分，劫得他人宝箱得一分",
    escort_star_dim: "星光未聚，宝箱未能升星",
    escort_none_left: "今日护送次数已用完",
    escort_no_robbery: "今日劫宝次数已用完",
    escort_gone: "宝箱已经到达",
    escort_robbed_before: "此箱你已劫过",
    escort_robbed_out: "此箱已被劫两次，放它过去吧",
    escort_no_convoy: "今日不再有宝船经过",
    escort_failed: "劫宝失败",
    escort_log_1: "<font color=#f5c65a>{}</font>劫走了你的{}星宝箱中的一成",
    escort_log_2: "<font color=#f5c65a>{}</font>想劫你的{}星宝箱，被你击退",
    escort_log_3: "你从<font color=#f5c65a>{}</font>的{}星宝箱中劫得一成",
    escort_log_4: "你想劫<font color=#f5c65a>{}</font>的{}星宝箱，未能得手",
    escort_log_5: "<font color=#f5c65a>{}</font>提起{}星宝箱一战，对你大加嘲讽",
    escort_mock: "嘲讽",
    escort_mocked: "已嘲讽",
    escort_avenged: "已复仇",
    yaochi04: "护送",
    yaochi11: "宝箱已到达",
    yaochi24: "护送次数：<font color={}>{}/{}</font>",
    yaochi25: "路程：{}",
    yaochi_rank: "瑶池注水排名：{}",
    yaochi28: "护送宝箱",
    yaochi29: "今日护送次数充足，无需添加",
    yaochi30: "今日护送次数充足，无需添加",
    yaochi34: "{}：点化必定升星",
    yaochi37: "是否花费<font color={}>{}</font>仙玉，引来新的宝物？",
    yaochi39_1: "<font color=#f5c65a>{}</font>的珍贵宝箱安然渡过瑶池",
    yaochi39_2: "<font color=#ff8d3c>{}</font>劫得一份珍宝",
    mail_escort_stage_title: "瑶池积分奖励",
    mail_escort_stage: "瑶池积分第{}档的奖励当日未及领取，现随信奉上。",
  },
});
