/*
 * Shows one ball of the wish circle, lit or dark, and plays a flash when a new count calls for it.
 * `show` takes the whole count each time, and the ball works out its own state from its index. It
 * remembers the last count, because a flash depends on the change between two of them.
 */
import { App } from "@/core/App";
import { DrawEffect } from "@/draw/shared/drawArt";
import { Component, FILL, group, image, type PartsOf, skin } from "@/engine";
import { wishPicture } from "../pictures";
import { type BallCount, ballFlashes, litBalls } from "../rules";

const SIZE = 58;
const LIT = 0xffffff;
const DARK = 0x50586a;
const FLASH_SCALE = 0.81;

const ballSkin = skin("DragonWishBallItem", () => {
  const ballImg = image(FILL);
  return { root: group({ width: SIZE, height: SIZE }, ballImg), parts: { ballImg } };
});

/** One of the seven balls. Each draw lights the next. */
export class DragonWishBallItem extends Component<PartsOf<typeof ballSkin>> {
  private shown: BallCount | undefined;

  /** @param index From 1. */
  constructor(private readonly index: number) {
    super(ballSkin);
    this.parts.ballImg.source = wishPicture(`ball${index}`);
  }

  show(count: BallCount, isOneDraw: boolean): void {
    // With 13 draws and no wish, balls 1 to 6 are lit and ball 7 is dark.
    this.parts.ballImg.tint = this.index <= litBalls(count) ? LIT : DARK;
    // The first call has nothing to compare with, so opening the page sets the light without a
    // flash. The old count must be compared before it is replaced below.
    if (this.shown && ballFlashes(this.index, this.shown, count, isOneDraw)) this.playEff();
    this.shown = count;
  }

  private playEff(): void {
    const flash = App.uiEffFactory.getBurst(DrawEffect.LOTTERY_KAIJIANG2, SIZE / 2, SIZE / 2);
    this.addChild(flash.set({ scaleX: FLASH_SCALE, scaleY: FLASH_SCALE, touchEnabled: false }));
  }
}
