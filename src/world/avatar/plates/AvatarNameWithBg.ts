/*
 * Draws a name over an image that is fitted to it. Source, grid and colours can be set at will,
 * but the width is taken only when showName runs.
 */
import { Image, type RectangleLike } from "@/engine";
import { AvatarName } from "./AvatarName";
import { centre } from "./plateText";

const BACKGROUND_Y = -15;
const SIDE_MARGIN = 15;

/** A name on a background that stretches with it. */
export class AvatarNameWithBg extends AvatarName {
  /**
   * Index 0 puts it beneath the name text, which the base constructor has already added.
   */
  private readonly background = this.addChildAt(new Image().set({ y: BACKGROUND_Y }), 0);

  constructor() {
    super();
    this.nameText.stroke = 0;
  }

  setBgSrc(source: string): void {
    this.background.source = source;
  }

  setBgscale9Grid(grid: RectangleLike): void {
    this.background.scale9Grid = grid;
  }

  setNameTextColor(color: number): void {
    this.nameText.textColor = color;
  }

  setStroke(stroke: number, strokeColor: number): void {
    if (stroke) this.nameText.set({ stroke, strokeColor });
  }

  protected override showName(name: string): void {
    super.showName(name);
    // A name 60 wide gets a background of 60 + 2 * 15 = 90, centred at x = -45.
    this.background.width = this.nameText.width + 2 * SIDE_MARGIN;
    centre(this.background);
  }
}
