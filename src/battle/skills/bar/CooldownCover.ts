import { Bitmap, resources, type Texture } from "@/engine";

/** The picture lies inside the gold ring of an icon that is so large. */
const ICON_SIZE = 58;
const SIZE = 52;
/** It is redrawn only for a change of at least this share. */
const PROGRESS_STEP = 0.01;

const covers = new Map<number, Texture>();

/** The top of the cover, cut from its picture: clipping it would cost three draw calls a button. */
function coverOf(height: number): Texture | null {
  const whole = resources.getTexture("main_json.skill_cover_png");
  if (!whole || height === 0) return null;
  const cover = covers.get(height) ?? whole.sub({ x: 0, y: 0, width: SIZE, height });
  covers.set(height, cover);
  return cover;
}

/** Lies over the icon of a skill, and shrinks as that cools down. */
export class CooldownCover extends Bitmap {
  private _progress = 0;

  constructor(iconSize = ICON_SIZE) {
    super();
    const scale = iconSize / ICON_SIZE;
    const inset = (scale * (ICON_SIZE - SIZE)) / 2;
    this.set({ x: inset, y: inset, scaleX: scale, scaleY: scale, visible: false });
  }

  /** The covered share, from 0 to 1. */
  get progress(): number {
    return this._progress;
  }

  set progress(share: number) {
    const progress = share < PROGRESS_STEP ? 0 : Math.min(share, 1);
    if (Math.abs(progress - this._progress) < PROGRESS_STEP) return;
    this._progress = progress;
    this.visible = progress > 0;
    this.texture = coverOf(Math.round(progress * SIZE));
  }
}
