/*
 * Works out x and y from the centre offsets itself, whenever the effect joins the stage, is
 * resized or gets a new offset. An axis whose offset is undefined keeps its position.
 */
import { Component } from "@/engine";

/** The base of UI effects that keep to `horizontalCenter` and `verticalCenter` even in a parent without a layout. */
export class EffectUI extends Component {
  protected frame = 0;

  constructor() {
    super();
    this.on("addedToStage", this.centre, this);
    this.on("resize", this.centre, this);
  }

  /**
   * Overriding the setter alone would make reads undefined, so the getter is repeated.
   */
  override get horizontalCenter(): number | undefined {
    return super.horizontalCenter;
  }

  override set horizontalCenter(offset: number | undefined) {
    super.horizontalCenter = offset;
    this.centre();
  }

  override get verticalCenter(): number | undefined {
    return super.verticalCenter;
  }

  override set verticalCenter(offset: number | undefined) {
    super.verticalCenter = offset;
    this.centre();
  }

  update(): void {
    this.frame++;
  }

  private centre(): void {
    const { parent, horizontalCenter, verticalCenter } = this;
    if (!parent) return;
    // A width of 100 in a parent of 400 with offset 10 gives x 160.
    if (horizontalCenter !== undefined) this.x = (parent.width - this.width) / 2 + horizontalCenter;
    if (verticalCenter !== undefined) this.y = (parent.height - this.height) / 2 + verticalCenter;
  }
}
