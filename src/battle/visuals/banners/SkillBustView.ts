/*
 * Slides the player's bust in from the left and lays a flash over it. `start` picks the picture by
 * sex, works out where the bust comes to rest, and hands both parts to `play`, which steps their
 * motions until both have ended. The flash outlasts the bust by four ticks, so it decides when the
 * banner leaves.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { BitmapIcon } from "@/core/resources/BitmapIcon";
import { skillNameImage } from "../fightArt";
import { Motion } from "../Motion";
import { MotionBanner } from "./MotionBanner";

const TOP = 572;
/** Stands in for half the bust's width until its picture has come. */
const USUAL_HALF_WIDTH = 330;

/**
 * Five steps of 92 bring x from -472 to -12 while alpha climbs to 1, then twelve steps of 1 end
 * exactly at 0.
 */
const BUST = new Motion({ x: -472, alpha: 0 }, [
  { until: 5 },
  { until: 10, by: { x: 92, alpha: 0.2 } },
  { until: 22, by: { x: 1 } },
  { until: 27, by: { x: 2, alpha: -0.2 } },
]);
const FLASH = new Motion({ x: 432, y: 42, alpha: 0 }, [
  { until: 10 },
  { until: 11, set: { scale: 1.9, alpha: 0.26 } },
  { until: 12, set: { scale: 0.86, alpha: 1 } },
  { until: 27, set: { scale: 1 } },
  { until: 31, by: { alpha: -0.25 } },
]);

/** The player's bust, which sweeps in from the left with a flash. */
export class SkillBustView extends MotionBanner {
  private readonly bust = this.addChild(new BitmapIcon());
  private readonly flash = this.addChild(new BitmapIcon());

  constructor() {
    super();
    // Centres the anchor once the size is known, so that the flash scales about its middle.
    this.flash.loadCompleteCall(({ width, height }) => {
      this.flash.set({ anchorOffsetX: width / 2, anchorOffsetY: height / 2 });
    });
    this.flash.source = skillNameImage("busteffect");
  }

  start(): void {
    this.bust.source = skillNameImage(`bust${App.playerVo.sex || StaticData.SEX_BOY}`);
    // Worked out once per start: a bust 600 wide gives -300, and a picture that comes later does
    // not shift the running motion.
    const left = -(this.bust.width / 2 || USUAL_HALF_WIDTH);
    this.set({ x: App.layer.width / 2, y: TOP });
    this.play(App.layer.sceneLayer, [
      [this.bust, BUST, left, 0],
      [this.flash, FLASH, left, 0],
    ]);
  }
}
