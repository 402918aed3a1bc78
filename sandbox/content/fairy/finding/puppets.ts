/*
 * Defines the puppets and the craft that their sand pays for. Slots open by chapter and price and
 * produce puppetSand; the sand opens a box; the box previews the cards of a suit that addSuit puts
 * into the book. The list of slots also decides how many grades the puppet skill has, one for each
 * slot. That skill carries a buff which calls a mirror fighter to the struck side for a few
 * seconds. The book has to be filled before the export, which reads both its content and its
 * goods.
 */
import { BuffEffectType, BuffPeriod, BuffScope, TriggerNode } from "@/battle/buffs/buffKinds";
import { SkillType } from "@/battle/records/SkillType";
import { skillFamily } from "@/battle/records/skillTables";
import { AnecdoteMaster } from "@/collection/anecdote/protocol";
import type { SkillTemp } from "@/core/config/rows";
import { formatGoodsList } from "@/core/goods/goodsList";
import { IconManager } from "@/core/resources/IconManager";
import { BoxCoin, BoxHalls, THING_BOX_TYPE } from "@/draw/things/protocol";
import { FF_REBIRTH } from "@/fairy/finding/fairyArt";
import {
  CRAFT_JUMP,
  DIRT_REBIRTH_SCENE,
  FairyPrivilege,
  FairySwitch,
  PUPPET_JUMP,
  PUPPET_SUITS,
} from "@/fairy/finding/protocol";
import { RowBook } from "../../advance/shared/RowBook";
import { borderSweep } from "../../art/effects/borderSweep";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { pageScenery } from "../../art/recipes/pageScenery";
import { skillIcon } from "../../art/recipes/skillIcon";
import { times } from "../../art/svg";
import { calledSkill } from "../../battle/calledSkill";
import { castSkills } from "../../battle/castSkills";
import { defineContent } from "../../build/defineContent";
import { addSuit } from "../../collection/anecdote/addSuit";
import { tale } from "../../collection/anecdote/tales";
import { defineFunctions } from "../../core/defineFunctions";
import { defineGoods } from "../../core/goods/defineGoods";
import { allOf, atChapter, privilegeRows } from "../../core/privilegeRows";
import { effectSheets } from "../../widgets/effects/effectSheets";
import { arena } from "../../world/maps/arenas";
import { mapContent } from "../../world/maps/mapContent";
import { ArenaMap } from "../../world/maps/mapIds";

const MAP = 31_651;
/**
 * The base of the skill family, and its icon. The grades themselves count from the next number,
 * 31661 to 31664.
 */
const SKILL = 31_660;
const SKILL_NAME = "息壤·塑灵";
/**
 * Equal to SKILL without harm, because buffs and skills are kept in separate tables.
 */
const PUPPET_BUFF = 31_660;
/**
 * Used as the key in the gift table and in the preview table, and repeated inside the row as tid
 * and p3; change it through this constant alone.
 */
const BOX = 33_190;
/** Far above the suits of the anecdotes, whose numbers count up from 1. */
const SUIT = 90;
const CRAFT = "百工";
/**
 * Gates the function as a whole. It stands apart from the chapter 0 of the first slot, which adds
 * no further hurdle once the function is open.
 */
const OPENS_AT = 55;
/** Takes can be made after ten minutes, and a slot is full after eight hours. */
const LIMITS = "600,28800";
/**
 * The first slot is free. A fifth entry would also add a fifth grade of the skill, with a cooldown
 * of 18 and 160% damage by the formulas below.
 */
const SLOTS = [
  { chapter: 0, price: 0 },
  { chapter: 60, price: 500 },
  { chapter: 70, price: 1500 },
  { chapter: 80, price: 3000 },
];
/**
 * In milliseconds for the buff; the description of the skill divides it by 1000 and says 8
 * seconds.
 */
const STAYS_MS = 8000;

const book = new RowBook();
addSuit(
  book,
  {
    master: AnecdoteMaster.Suit,
    page: PUPPET_SUITS,
    name: "塑灵百工",
    tale: "塑灵一道，骨、皮、眼、丝，缺一不可。",
    quality: 6,
    tone: "bronze",
    art: "puppet",
    home: { page: CRAFT, jump: CRAFT_JUMP, source: "百工秘匣" },
    cards: [
      tale("千年木骨", "wood-beam", "取雷击桃木为骨，风雨不蚀。"),
      tale("白陶面", "opera-mask", "一面含笑，一面含悲，皆是旁人。"),
      tale("牵魂丝", "spider-web", "细不可见，却能牵动百步之外的手足。"),
      tale("琉璃目", "crystal-eye", "点上双目的那一刻，它便认得你了。"),
      tale("息壤心", "living-soil", "一捧会生长的土，跳动如初。"),
      tale("匠神锤", "melon-hammer", "最后一锤落下，万籁俱寂，而后有了呼吸。"),
    ],
  },
  SUIT,
);

/**
 * The same sand is named in p4 of the slots and, with a count of 1500, in p5 of the box, so
 * earning and spending meet in this one item.
 */
const goods = defineGoods([
  {
    tid: BoxCoin.puppetSand,
    name: "魂砂",
    qua: 5,
    desc: "塑灵劳作所得，可开启百工秘匣。",
    jumpid: String(PUPPET_JUMP),
    fucjumpid: CRAFT_JUMP,
    art: goodsIcon("dust-cloud", "gold"),
  },
]);

/**
 * The four grades cool down in 30, 27, 24 and 21, with damage of 800, 1000, 1200 and 1400. The
 * damage is in thousandths while the text speaks of percent, so the third has 1200 and reads 120%.
 * The two formulas, and the 3 targets in atkcount and in the text, are written separately and must
 * be changed together. At a cooldown step of 3, an eleventh grade would reach 0.
 */
const skills = times(
  SLOTS.length,
  (index): SkillTemp => ({
    id: SKILL + index + 1,
    name: SKILL_NAME,
    icon: SKILL,
    mtype: SkillType.MagicBody,
    cd: 30 - 3 * index,
    atkcount: 3,
    damagep1: 800 + 200 * index,
    buff: String(PUPPET_BUFF),
    desc: `唤出一具塑灵助战${STAYS_MS / 1000}秒，并对至多3个敌人造成${80 + 20 * index}%伤害。`,
  }),
);

/**
 * Gives back the skill rows along with buff rows of its own. The export spreads these first and
 * adds the puppet's buff after them, so the entry written there wins if the keys meet.
 */
const { skilltemp, bufftemp } = castSkills(skills);
/** The living soil heaves under the foe. */
const look = calledSkill(skillFamily(SKILL), SKILL_NAME, ["puppet", "gold"], {
  action: "aII",
  atktype: "bruise",
  attack: "boss_quake",
  bruise: "hit_spark",
  bruiseDelay: 300,
  atkrange: 300,
});

const base = arena(MAP, DIRT_REBIRTH_SCENE, "塑灵幻境", ArenaMap.Shared);
/**
 * Adds a mirror entry to the map's data with the same value as the boss. The inner spread is
 * needed because a bare data object would replace the rest of what arena put there.
 */
const map = mapContent({ ...base, data: { ...base.data, mirror: base.boss } });
const functions = defineFunctions([{ id: FairySwitch.DirtRebirth, name: "塑灵", opens: atChapter(OPENS_AT) }]);

/**
 * The preview lists the goods in the book once each. They come from addSuit alone, as the sand is
 * defined outside the book, so the box does not show its own price among its contents.
 */
export default defineContent(map, functions, goods, book.content, look, {
  tables: {
    privilegetemp: Object.assign(
      {},
      ...SLOTS.map(({ chapter, price }, index) =>
        privilegeRows(FairyPrivilege.Puppets, index + 1, [
          { ...allOf(atChapter(chapter)), reward: price, p3: SKILL, p4: BoxCoin.puppetSand, p5: LIMITS },
        ]),
      ),
    ),
    skilltemp,
    bufftemp: {
      ...bufftemp,
      [PUPPET_BUFF]: {
        id: PUPPET_BUFF,
        desc: "塑灵：唤出一位强者的化身",
        type: BuffEffectType.MirrorRobot,
        // Whoever comes fights the one that was struck. Without a class, no skill of his master's dispels him from there.
        triggerNode: TriggerNode.Dealt,
        scopeType: BuffScope.Other,
        periodType: BuffPeriod.Timed,
        periodValue: STAYS_MS,
      },
    },
    indulgencegifttemp: {
      [BOX]: {
        tid: BOX,
        mastype: THING_BOX_TYPE,
        sontype: BoxHalls.puppets.place,
        name: "百工秘匣",
        icon: "1",
        p1: 3,
        p3: BOX,
        p5: `${BoxCoin.puppetSand},1500`,
        desc: "集齐魂砂即可开启，每日可开3次。",
      },
    },
    previewtemp: {
      [BOX]: formatGoodsList(book.goods.map(({ tid }) => ({ tid, count: 1 }))),
    },
  },
  staticData: { DIRT_REBIRTH: MAP },
  files: {
    [IconManager.getSkillIconByIcon(SKILL)]: skillIcon("puppet", "gold"),
  },
  animations: effectSheets({ [FF_REBIRTH]: borderSweep("violet", { width: 92, height: 92, radius: 46 }) }),
  images: pageScenery({ fairy_puppets: ["dusk", 0.5, "library"], fairy_craft: ["inferno", 0.5, "hall"] }),
  json: { output: { [PUPPET_JUMP]: "塑灵", [CRAFT_JUMP]: CRAFT } },
  texts: {
    ff_tab_puppets: "塑灵",
    ff_tab_craft: CRAFT,
    ff_52: "已满，待收取",
    ff_53: "对方战力不及现有塑灵，仍要替换吗？",
    ff_54: "塑形未成，再接再厉",
    ff_55: "取形",
    ff_56: "到达第{}关开启",
    ff_64: "塑灵位",
    ff_65: "虚位以待",
    ff_puppet_closed: "尚未开启（{}）",
    skilldesc19: "伤害",
    skilldesc20: "持续时间",
    ff_puppet_rule: "击败他人即可取其形，塑灵会不断产出魂砂，离线亦然",
    ff_puppet_open: "{} 开启",
    ff_puppet_ask: "花费{}仙玉开启此位？",
    ff_puppet_rate: "{}/分钟",
    ff_puppet_take: "收取 {}",
    ff_puppet_cap: "战力 {}",
    ff_puppet_place: "第{}位",
    shop41: "{}后可再次刷新",
    lottery_box_note_4: "塑灵产出的魂砂可开启秘匣",
  },
});
