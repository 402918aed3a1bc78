/*
 * Shows one sub-chapter as a tower with its name, first reward and state, and starts it at a tap.
 * show can be called again and again: it stores the place and derives the whole state from the
 * distance between that place and the finished count.
 */
import { Language } from "@/core/text/Language";
import { Component, group, image, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { glow, heading, lock, ONE_LINE, redDot, tick } from "@/widgets/theme";
import { finishedCount, newStairsChecks, playSubChapter, tierOf } from "../newStairs";
import { finishedBefore, type SubChapter } from "../rules";

const NODE = { width: 150, height: 150 } as const;

const levelSkin = skin("NewClimbStairsLevelItem", () => {
  const glowImg = glow({ horizontalCenter: 0, top: -20, width: 170, height: 170 });
  const towerImg = image("newclimbstairs_json.ncs_tower_png", {
    width: 110,
    height: 116,
    horizontalCenter: -18,
    top: 0,
  });
  const rewardView = goodsItem({ size: 56, right: 0, top: 46 });
  const tickImg = tick({ right: 8, top: 10 });
  const lockImg = lock({ horizontalCenter: -18, top: 44 });
  const nameTxt = heading({ ...ONE_LINE, horizontalCenter: 0, bottom: 0 });
  const dotImg = redDot({ right: 40, top: 4 });
  const root = group(
    { ...NODE, touchThrough: false },
    glowImg,
    towerImg,
    rewardView,
    tickImg,
    lockImg,
    nameTxt,
    dotImg,
  );
  return { root, parts: { glowImg, towerImg, rewardView, tickImg, lockImg, nameTxt, dotImg } };
});

/** A sub-chapter on the way, with the best of its reward. */
export class NewClimbStairsLevelItem extends Component<PartsOf<typeof levelSkin>> {
  private place: SubChapter = { chapter: 1, stype: 1 };

  constructor() {
    super(levelSkin);
    // Bound once, this reads the place at the tap, so it follows the latest show. Locked towers
    // stay tappable, and playSubChapter tells why they cannot be played.
    this.parts.towerImg.on("tap", () => playSubChapter(this.place));
  }

  show(place: SubChapter): void {
    const { glowImg, towerImg, rewardView, tickImg, lockImg, nameTxt, dotImg } = this.parts;
    // With 5 finished, place 2-1 gives 4 - 5 = -1 and a tick, 2-2 gives 0 and the glow, 2-3 gives
    // 1 and a lock on a faded tower.
    const before = finishedBefore(place) - finishedCount();
    this.place = place;
    rewardView.data = tierOf(place)?.rewardGoodsList[0];
    nameTxt.text = Language.getString("newclimb_place", place.chapter, place.stype);
    glowImg.visible = before === 0;
    // The glow marks the next place even while its chapter is closed; the dot also needs a running
    // activity, a reward tier and an open chapter.
    dotImg.visible = before === 0 && newStairsChecks.checkNewClimbStarisRP();
    tickImg.visible = before < 0;
    lockImg.visible = before > 0;
    towerImg.alpha = before > 0 ? 0.5 : 1;
  }
}
