/*
 * Keeps one shared painting behind the login screens. Calling show puts it at the bottom of
 * SmallLoading and picks the parts that the mode needs; initView starts the endless drifting, and
 * coverStage fits scene and logo to the stage at once and on every resize.
 */
import { singleton } from "@/core/utils/singleton";
import { type DisplayObject, Ease, image, type PartsOf, random, Tween } from "@/engine";
import { LoadingBaseUI } from "./kit/LoadingBaseUI";
import { loginArt } from "./kit/loginArt";
import { SmallLoading } from "./kit/SmallLoading";
import { loginBackSkin, MOON_TOP, SCENE } from "./LoginBackView.skin";

/** The whole painting with the title, or only its sky for a figure to stand before. */
export const BackMode = { Title: 1, Sky: 2 } as const;
export type BackMode = (typeof BackMode)[keyof typeof BackMode];

const LOGO_GAP = 8;
const LANTERNS = 12;
const LANTERN_RISE = 260;

/** The painting behind all login screens. */
export class LoginBackView extends LoadingBaseUI<PartsOf<typeof loginBackSkin>> {
  static get instance(): LoginBackView {
    return singleton(LoginBackView);
  }

  constructor() {
    super(loginBackSkin);
  }

  override show(mode: BackMode = BackMode.Title): void {
    SmallLoading.instance.addChildAt(this, 0);
    const { logo, island, cranes } = this.parts;
    for (const part of [logo, island, cranes]) part.visible = mode === BackMode.Title;
  }

  protected override initView(): void {
    const { island, cranes, farCloud, nearCloud, lanterns } = this.parts;
    drift(island, 0, -12, 3600);
    drift(cranes, 26, -14, 5200);
    drift(farCloud, -70, 0, 13_000);
    drift(nearCloud, 90, 0, 16_000);
    for (let count = 0; count < LANTERNS; count++) lanterns.addChild(risingLantern(count / LANTERNS));
  }

  protected override initEvent(): void {
    this.on("resize", this.coverStage, this);
    this.coverStage();
  }

  private coverStage(): void {
    const { width, height } = SmallLoading.instance;
    // The larger ratio leaves no gap: a stage of 1080 by 1280 gives 1.5, so the scene becomes 1920
    // high and overlaps above and below.
    const scale = Math.max(width / SCENE.width, height / SCENE.height);
    const { scene, logo } = this.parts;
    scene.set({ scaleX: scale, scaleY: scale });
    // Puts the logo's lower edge 8 above the moon. At scale 1 a logo 200 high gets -258 - 100 - 8
    // = -366 from the middle.
    logo.verticalCenter = -MOON_TOP * scale - logo.height / 2 - LOGO_GAP;
  }
}

function drift(part: DisplayObject, across: number, down: number, ms: number): void {
  const { x, y } = part;
  Tween.get(part, { loop: true })
    .to({ x: x + across, y: y + down }, ms, Ease.sineInOut)
    .to({ x, y }, ms, Ease.sineInOut);
}

function risingLantern(across: number): DisplayObject {
  const scale = random.between(0.35, 1);
  // Each lantern has its own twelfth of the width, so they cannot bunch up: the seventh starts
  // from 0.5 and lands between 360 and 420.
  const [x, y] = [(across + random.next() / LANTERNS) * SCENE.width, random.between(640, 1000)];
  const lantern = image(loginArt("login_lantern"), { x, y, scaleX: scale, scaleY: scale, alpha: 0 });
  const ms = random.between(9000, 16_000);
  // Transparent at both ends, which hides the jump back to the start when the loop repeats.
  Tween.get(lantern, { loop: true })
    .to({ y: y - LANTERN_RISE * 0.1, alpha: 1 }, ms * 0.1)
    .to({ y: y - LANTERN_RISE * 0.7, x: x + 16 }, ms * 0.6)
    .to({ y: y - LANTERN_RISE, alpha: 0 }, ms * 0.3);
  return lantern;
}
