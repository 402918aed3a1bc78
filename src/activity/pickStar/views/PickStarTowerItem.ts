/*
 * Draws one floor of the shared tower, with its builder's head and name, and animates its fall
 * into place. StarTower assigns the floor's data first and then, for a new floor, starts the fall.
 * An item can be reused for another floor, so both steps have to work on one that has been shown
 * before.
 */
import { App } from "@/core/App";
import { DisplayQuality } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, FILL, group, image, type PartsOf, skin, Tween } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { colors, goldPill, ONE_LINE, outlinedText } from "@/widgets/theme";
import { starPicture, TOWER_FLOOR } from "../pictures";
import type { TowerFloor } from "../protocol";

/**
 * StarTower waits just as long after the last floor before it reports the landing, so the two stay
 * in step.
 */
export const DROP_MS = 300;
/**
 * Negative, so a floor starts above its resting place at y 0.
 */
const DROP_FROM = -131;

const floorSkin = skin("PickStarTowerItem", () => {
  const bgImg = image(FILL);
  const head = personHead({ size: 62, horizontalCenter: 0, top: 70 });
  const floorLab = outlinedText({ ...ONE_LINE, horizontalCenter: 0, top: 26, textColor: colors.textGold });
  const nameLab = outlinedText({ ...ONE_LINE, horizontalCenter: 0, top: 138 });
  const ownImg = goldPill({ right: 40, top: 84, height: 24, padding: [0, 8] }, outlinedText("ps_own", ONE_LINE));
  const mainGroup = group({ ...TOWER_FLOOR, x: 0, y: 0 }, bgImg, floorLab, head, nameLab, ownImg);
  return { root: group(TOWER_FLOOR, mainGroup), parts: { mainGroup, bgImg, head, floorLab, nameLab, ownImg } };
});

/** A floor of the tower, and who has built it. */
export class PickStarTowerItem extends BaseUI<PartsOf<typeof floorSkin>> {
  constructor() {
    super("PickStarTowerItem", floorSkin);
  }

  /**
   * Sets every part that depends on the floor, since a reused item still carries the look of its
   * former one.
   */
  set floorData(floor: TowerFloor) {
    const { bgImg, head, floorLab, nameLab, ownImg } = this.parts;
    const isOwn = floor.uid === App.playerVo.uid;
    bgImg.source = starPicture(floor.isBigAward ? "1" : "2");
    head.player = floor;
    floorLab.text = Language.getString("ps_7", floor.floor);
    nameLab.set({ text: floor.name, textColor: isOwn ? colors.textGold : colors.link });
    ownImg.visible = isOwn;
  }

  /**
   * Moves the inner group and not the item itself, because StarTower sets or tweens the item's own
   * y while the tower sinks.
   */
  playEnterTween(): void {
    const { mainGroup } = this.parts;
    Tween.removeTweens(mainGroup);
    Tween.get(mainGroup.set({ y: DROP_FROM, alpha: 0 }))
      .to({ y: 0, alpha: 1 }, DROP_MS, Ease.quadIn)
      .call(() => {
        if (App.gamesetting.isHigher(DisplayQuality.High)) goldFlash(this);
      });
  }
}
