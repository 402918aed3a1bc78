import { BaseUI } from "@/core/ui/views/BaseUI";
import type { Props, Skin } from "@/engine";
import { MeanEffect } from "../effects/MeanEffect";
import type { NameGroupParts } from "./nameGroup.skin";

/** How a kind of name group animates its badge. */
export interface BadgeStyle {
  /** The strips by quality. A quality without one has a still badge. */
  effects: Partial<Record<number, string>>;
  place(quality: number, offsetY: number): Props<MeanEffect>;
}

/** What the name groups share: the name of an appearance on an upright plate, under the badge of its quality. */
export class NamePlate extends BaseUI<NameGroupParts> {
  override elastic = false;
  #qua = 0;
  #effect: MeanEffect | undefined;

  constructor(
    id: string,
    skin: Skin<NameGroupParts>,
    private readonly badge: BadgeStyle,
  ) {
    super(id, skin);
  }

  get qua(): number {
    return this.#qua;
  }

  set qua(quality: number) {
    this.setQuality(quality);
  }

  /** Without a quality it only hides the still badge. */
  setQuality(quality = 0, offsetY = 0): void {
    if (!quality) {
      this.hideQuaImg();
      return;
    }
    this.#qua = quality;
    const key = this.badge.effects[quality];
    this.parts.quaImg.set({ visible: !key, source: key ? null : `game_json.game_b_qua_${quality}_png` });
    if (key) {
      this.#effect ??= this.addChild(new MeanEffect());
      Object.assign(this.#effect, this.badge.place(quality, offsetY)).start(key);
    } else {
      this.#effect?.dispose();
      this.#effect = undefined;
    }
  }

  hideQuaImg(): void {
    this.parts.quaImg.visible = false;
  }

  /** Shows the name as a picture. */
  setNameIcon(path: string | undefined): void {
    this.parts.nameImg.set({ icon: path, visible: true });
    this.parts.nameLab.visible = false;
  }

  /** Writes the name instead. */
  setNameLab(text: string): void {
    this.parts.nameLab.set({ text, visible: true });
    this.parts.nameImg.visible = false;
  }
}
