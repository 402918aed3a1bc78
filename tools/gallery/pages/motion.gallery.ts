/*
 * Runs the motion helpers side by side: tip bubbles, star and text animations, a rotating row of
 * cards and a pull-down list. The builders create their objects, register them with the helper
 * that moves them and start it, then return a container for the page. Positions inside the groups
 * are fixed by hand, because the helpers move or scale their targets by themselves.
 */
import { CENTER, type DisplayObject, group, image, row } from "@/engine";
import { BaseJumpLab } from "@/widgets/lists/BaseJumpLab";
import { BaseScalePlugin } from "@/widgets/lists/BaseScalePlugin";
import { BaseSunRotate } from "@/widgets/lists/BaseSunRotate";
import { BaseSunRotateItem } from "@/widgets/lists/BaseSunRotateItem";
import { ItemShowTween } from "@/widgets/lists/ItemShowTween";
import { PopBreathPlugin } from "@/widgets/lists/PopBreathPlugin";
import { PullListView } from "@/widgets/lists/PullListView";
import { goldPanel, heading, page, star } from "@/widgets/theme";
import { ShortTipsShow } from "@/widgets/tips/ShortTipsShow";
import { TipsShowView2, TipsShowView4, TipsShowView5 } from "@/widgets/tips/TipsShowView";
import { defineGalleryPage } from "../GalleryPage";
import { sampleGoodsArt } from "../samples";

function carousel(): DisplayObject {
  // Eight cards share five pictures, so the sixth card shows the first picture again.
  const cards = ["青霜剑", "玄铁甲", "天书", "乾坤戒", "灵草", "紫电剑", "金丝甲", "古卷"].map((text, index) => {
    const card = goldPanel(
      { width: 170, height: 210, justify: "center" },
      image(sampleGoodsArt(index % 5), { width: 96, height: 96 }),
      heading({ text, textAlign: "center" }),
    );
    // Squares the scale so that smaller cards fade faster than they shrink: at scale 0.8 the alpha
    // is 0.64.
    const updateview = (scale: number) => card.set({ alpha: scale ** 2 });
    // `Object.assign` adds the two methods to the card itself and returns it, so the wheel item
    // works on the displayed panel and not on a copy.
    return new BaseSunRotateItem(Object.assign(card, { updateview, checkCanMove: () => true }));
  });
  const wheel = new BaseSunRotate().set({ width: 380, height: 210 });
  wheel.addItem(cards);
  return wheel;
}

function bubbles(): DisplayObject {
  const sideways = new TipsShowView2().set({ x: 70 });
  const bobbing = new TipsShowView4().set({ x: 330, y: 10 });
  const tappable = new TipsShowView5().set({ x: 70, y: 90 });
  const brief = new ShortTipsShow().set({ x: 330, y: 110 });
  sideways.show("有新的装备可穿");
  bobbing.show("首充送神兵");
  tappable.show("点一下这个气泡，它就会消失");
  brief.show("再通<font color=#41ff28>3</font>关即可领取", 8000);
  return group({ height: 190 }, sideways, bobbing, tappable, brief);
}

function plugins(): DisplayObject {
  // Puts the anchor at the middle of a 32 unit star, so that the two stars scaled in place do so
  // about their centre.
  const pivot = { ...CENTER, width: 32, height: 32, anchorOffsetX: 16, anchorOffsetY: 16 };
  // The third star keeps its anchor at the corner, since its movement is given in corner
  // positions.
  const [breathing, pulsing, arriving] = [star(pivot), star(pivot), star({ width: 32, height: 32 })];
  const breath = new PopBreathPlugin();
  breath.registerTarget(breathing);
  breath.beginTween();
  new BaseScalePlugin().registerTarget(pulsing, { scaleX: 0.5 });
  const reveal = new ItemShowTween();
  // Ends at (12, 12), which centres a 32 unit star in its 56 unit cell, as (56 - 32) / 2 = 12. It
  // starts outside the cell at a fifth of its size.
  reveal.registerTween(arriving, { bPos: { x: 120, y: 80 }, bScale: 0.2, ePos: { x: 12, y: 12 } });
  reveal.show();
  const words = new BaseJumpLab().set({ size: 20, bold: true, text: "自动战斗中" });
  words.playTween();
  // Cells of a fixed size keep the row steady while the stars inside change their scale or place.
  const cells = [breathing, pulsing, arriving].map((mark) => group({ width: 56, height: 56 }, mark));
  return row({ justify: "evenly" }, words, ...cells);
}

export default defineGalleryPage({
  title: "动效",
  needsGame: true,
  build() {
    const quality = new PullListView();
    quality.preData(["全部品质", "紫色以上", "橙色以上"].map((title) => ({ title })));
    return page({ gap: 20 }, bubbles(), plugins(), carousel(), quality);
  },
});
