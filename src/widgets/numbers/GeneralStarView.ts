import { Container, Image } from "@/engine";
import { builder } from "../builder";
import { STAR_TIERS, themeArt } from "../theme/themeArt";

/** A row of stars that starts over in the next tier's picture whenever it is full. Set `currStar` last: it draws. */
export class GeneralStarView extends Container {
  /** The lit star of each tier; the last serves all beyond. */
  open_star_key: readonly string[] = [themeArt("star"), ...STAR_TIERS.map((tier) => themeArt(`star_${tier}`))];
  /** Empty for no unlit stars. */
  close_star_key: string = themeArt("star_empty");
  star_width = 32;
  star_height = 32;
  gap = 0;

  private readonly stars: Image[] = [];
  private _currStar = 0;
  private _vertical = false;

  constructor() {
    super();
    this.touchEnabled = false;
  }

  /** The stars of one row. */
  get maxStar(): number {
    return this.stars.length;
  }

  set maxStar(count: number) {
    const wanted = Math.abs(count);
    while (this.stars.length < wanted) this.stars.push(this.addChild(new Image()));
    for (const star of this.stars.splice(wanted)) star.dispose();
  }

  get currStar(): number {
    return this._currStar;
  }

  set currStar(value: number) {
    this._currStar = value;
    this.draw();
  }

  get vertical(): boolean {
    return this._vertical;
  }

  set vertical(vertical: boolean) {
    this._vertical = vertical;
    this.draw();
  }

  private draw(): void {
    const { maxStar, currStar, vertical, star_width: width, star_height: height } = this;
    const tier = Math.max(Math.floor((currStar - 1) / maxStar), 0);
    const lit = this.open_star_key[tier] ?? this.open_star_key.at(-1);
    const size = vertical ? height : width;
    let length = 0;
    for (const [slot, star] of this.stars.entries()) {
      const position = slot * (size + this.gap);
      star.source = maxStar * tier + slot < currStar ? lit : this.close_star_key;
      star.set({ width, height, ...(vertical ? { x: 0, y: position } : { x: position, y: 0 }) });
      if (star.source) length = position + size;
    }
    this.set(vertical ? { width, height: length } : { width: length, height });
  }
}

export const generalStarView = builder(GeneralStarView);

/** The stars under a small picture: only those that are lit, five to a row. */
export const litStars = (scale: number, props: Parameters<typeof generalStarView>[0] = {}) =>
  generalStarView({ maxStar: 5, close_star_key: "", scaleX: scale, scaleY: scale, ...props });
