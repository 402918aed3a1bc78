/*
 * Defines the content of the beauty cards and supplies the art they are shown with. The card rows
 * go through cardSystemContent first, then defineContent adds drops, pictures, animations and
 * skeletons to the result. The p1 value in a card's row says how the beauty is drawn, and the
 * export has to hold matching art under the same model name: sheets for beauty1 and beauty2, a
 * picture for beauty3, skeletons for beauty4 and beauty5.
 */
import { IconManager } from "@/core/resources/IconManager";
import { BEAUTY_PETALS, BeautyDrawing, beautyPicture, beautySystem } from "@/couple/beauties/beautySystem";
import { BEAUTY_JUMP } from "@/couple/beauties/protocol";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { cardSystemContent } from "../../advance/shared/cardSystemContent";
import { medallion } from "../../art/recipes/medallion";
import { times } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { atChapter } from "../../core/privilegeRows";
import { joinSheets, screenSheet, slowly } from "../../world/figureSheets";
import { BEAUTY_CHAPTER } from "../chapters";
import { coupleDrops, FROM_ROAD_AND_SHOP } from "../growthSupplies";
import { lotusPavilion } from "./garden";
import {
  BEAUTY_CANVAS,
  type BeautyLook,
  beautyAt,
  beautyCard,
  LOTUS_GIRL,
  LUTE_PLAYER,
  PAINTED_LADY,
  RIVER_GODDESS,
  SPIRIT,
} from "./looks";
import { driftingPetals, livingScene, paintedScroll } from "./scenes";

/** Less than for the player, whose figure carries no parasol. */
const SCREEN_SCALE = 1.8;
/**
 * Eight evenly spaced phases, 0, 0.125 and so on up to 0.875. The cycle stops one step short of 1,
 * so the end does not repeat the start.
 */
const PHASES = slowly(times(8, (index) => index / 8));

/**
 * The model must be the same string as in the card's entry below, since that name is what links
 * the two.
 */
const figure = (model: string, look: BeautyLook) =>
  screenSheet({
    model,
    part: AvatarConsts.PART_BODY,
    action: AvatarConsts.ACTION_STAND,
    direction: AvatarConsts.R_B,
    canvas: BEAUTY_CANVAS,
    scale: SCREEN_SCALE,
    poses: PHASES,
    draw: (phase) => beautyAt(look, phase),
  });

/**
 * Other content picks these cards by number: coupleDrops is asked for 1 to 3, the couple's shop
 * sells 4 and 5, and the first is a stage reward. Keep the order and the sort values in step with
 * that.
 */
const content = cardSystemContent(beautySystem, {
  name: "红颜",
  art: ["silk-fan", "pink"],
  opens: atChapter(BEAUTY_CHAPTER),
  foundAt: FROM_ROAD_AND_SHOP,
  cardsLink: BEAUTY_JUMP,
  cards: [
    {
      name: "阿绫",
      quality: 4,
      model: "beauty1",
      art: [beautyCard(SPIRIT), "red"],
      source: "断情崖",
      grows: { hp: 3000, atk: 120 },
      // Only the words: the record above gives it.
      special: ["红线相牵，生命+3000，攻击+120", {}],
      row: { sort: 1, p1: BeautyDrawing.Figure },
    },
    {
      name: "采莲",
      quality: 5,
      model: "beauty2",
      art: [beautyCard(LOTUS_GIRL), "jade"],
      source: "关卡掉落",
      special: ["莲叶田田，闪避+140", { dodge: 140 }],
      row: { sort: 2, p1: BeautyDrawing.Figure },
    },
    {
      name: "画中仙",
      quality: 5,
      model: "beauty3",
      art: [beautyCard(PAINTED_LADY), "orange"],
      source: "关卡掉落",
      special: ["丹青入梦，命中+160", { hit: 160 }],
      row: { sort: 3, p1: BeautyDrawing.Picture },
    },
    {
      name: "素弦",
      quality: 6,
      model: "beauty4",
      art: [beautyCard(LUTE_PLAYER), "violet"],
      source: "仙侣花铺",
      special: ["弦音乱敌，暴击+240", { crit: 240 }],
      row: { sort: 4, p1: BeautyDrawing.Skeleton },
    },
    {
      name: "洛灵",
      quality: 7,
      model: "beauty5",
      art: [beautyCard(RIVER_GODDESS), "blue"],
      source: "仙侣花铺",
      special: ["凌波微步，生命+9000", { hp: 9000 }],
      row: { sort: 5, p1: BeautyDrawing.Skeleton },
    },
  ],
});

/**
 * The 3 passed to coupleDrops lets foes leave cards 1 to 3 only. The image key swaps a trailing
 * _jpg of the scenery name for a real .jpg ending; a name that ends otherwise passes through
 * unchanged.
 */
export default defineContent(content, {
  tables: { droptemp: coupleDrops(beautySystem, BEAUTY_CHAPTER, 3) },
  files: { [beautyPicture("beauty3")]: paintedScroll(PAINTED_LADY) },
  images: { [sceneryName("beauties").replace(/_jpg$/, ".jpg")]: lotusPavilion() },
  sheets: { couple: { frames: { cp_beauty: medallion("silk-fan", "", { size: 80, tone: "pink" }) } } },
  animations: joinSheets(figure("beauty1", SPIRIT), figure("beauty2", LOTUS_GIRL)),
  skeletons: {
    [IconManager.getBonesByName(BEAUTY_PETALS)]: driftingPetals(),
    [IconManager.getBonesByName("beauty4")]: livingScene(LUTE_PLAYER, "pink", 0xffa0c0),
    [IconManager.getBonesByName("beauty5")]: livingScene(RIVER_GODDESS, "cyan", 0x8fe0ff),
  },
  json: { output: { [BEAUTY_JUMP]: "红颜相伴" } },
});
