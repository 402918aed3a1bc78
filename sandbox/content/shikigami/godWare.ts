/*
 * Defines six suits of three god wares each and hands them to `setContent`, which turns the list
 * into content. The list names no elements, so the loop after it adds the element and the sort
 * order to the upgrade rows. That has to happen before the content is merged with the opening
 * function and the texts for export.
 */
import { Element } from "@/battle/formulas/elements";
import { UIConst } from "@/core/ui/UIConst";
import { godWareSystem } from "@/shikigami/godware/godWareSystem";
import { GOD_WARE_SWITCH, GodWareType } from "@/shikigami/godware/protocol";
import { ShikigamiJump } from "@/shikigami/model/protocol";
import { setContent } from "../advance/shared/setContent";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { SkgmChapter } from "./supplies";

/** The suits are numbered from here, as the god wares are from 1. */
const FIRST_SUIT = 101;
const QUALITY = 7;

/**
 * The order of `sets` matters: a suit's place, counted from `FIRST_SUIT`, decides its element, so
 * a suit inserted in the middle would shift the elements of those after it.
 */
const content = setContent(godWareSystem, {
  use: "注入灵力，唤醒沉睡的式神神器。",
  fromChapter: SkgmChapter.GodWare,
  topStar: 10,
  firstSet: FIRST_SUIT,
  strength: 40,
  jump: ShikigamiJump.GodWare,
  sets: [
    {
      name: "离火神器",
      quality: QUALITY,
      art: ["fire-bowl", "orange"],
      pieces: [
        { name: "离火盏", art: ["fire-bowl", "orange"] },
        { name: "赤羽令", art: ["flame-spin", "red"] },
        { name: "炎阳戒", art: ["fire-ring", "orange"] },
      ],
    },
    {
      name: "玄冰神器",
      quality: QUALITY,
      art: ["frozen-orb", "cyan"],
      pieces: [
        { name: "寒魄珠", art: ["frozen-orb", "cyan"] },
        { name: "凝霜盾", art: ["ice-shield", "blue"] },
        { name: "雪华杖", art: ["ruyi", "cyan"] },
      ],
    },
    {
      name: "惊雷神器",
      quality: QUALITY,
      art: ["thunder-hammer", "violet"],
      pieces: [
        { name: "震天锤", art: ["thunder-hammer", "violet"] },
        { name: "引雷弓", art: ["lightning-bow", "violet"] },
        { name: "蕴雷瓶", art: ["bottled-bolt", "gold"] },
      ],
    },
    {
      name: "万毒神器",
      quality: QUALITY,
      art: ["snake-totem", "green"],
      pieces: [
        { name: "灵蛇图腾", art: ["snake-totem", "green"] },
        { name: "五毒瓮", art: ["snake-jar", "green"] },
        { name: "碧藤鞭", art: ["vine-whip", "jade"] },
      ],
    },
    {
      name: "永夜神器",
      quality: QUALITY,
      art: ["evil-moon", "violet"],
      pieces: [
        { name: "噬月轮", art: ["evil-moon", "violet"] },
        { name: "幽冥刃", art: ["crescent-blade", "violet"] },
        { name: "夜行斗篷", art: ["cloak", "blue"] },
      ],
    },
    {
      name: "曜日神器",
      quality: QUALITY,
      art: ["sun-radiations", "gold"],
      pieces: [
        { name: "曜日镜", art: ["sun-radiations", "gold"] },
        { name: "破晓枪", art: ["sun-spear", "gold"] },
        { name: "晨辉冠", art: ["crown", "gold"] },
      ],
    },
  ],
});

/** A suit and its god wares belong to an element. */
for (const row of Object.values({ ...content.tables?.upgradetemp })) {
  // The row of a suit has the suit's number as its `sonType`; other rows name their suit in `p2`,
  // which is converted to a number. A row without `p2` would end up with NaN as its element.
  const suit = row.masType === GodWareType.Suit ? row.sonType : Number(row.p2);
  // Suit 101 gets `Element.Burn` itself, and 102 the number after it. The rows are changed in
  // place: the spread in the loop's head copies only the table, not its rows, so the new columns
  // show up in `content`. Without a table the loop has nothing to do.
  Object.assign(row, { p1: suit - FIRST_SUIT + Element.Burn, sort: row.sonType });
}
const functions = defineFunctions([{ id: GOD_WARE_SWITCH, name: "式神神器", opens: atChapter(SkgmChapter.GodWare) }]);

export default defineContent(content, functions, {
  sheets: { shikigami: { group: UIConst.SHIKIGAMI, frames: { skgm_godware: goodsIcon("ding") } } },
  json: { output: { [ShikigamiJump.GodWare]: "式神神器" } },
  texts: { godware_title: "神器", godware_piece: "神器", godware_attrs: "神器属性" },
});
