import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { IconManager } from "@/core/resources/IconManager";
import { builder } from "../builder";
import { OutputAlert } from "../buy/OutputAlert";
import { BaseIconView } from "./BaseIconView";
import { TipsManager } from "./TipsManager";

export const SMALL_ICON_SIZE = 26;

/** The icon of a currency or material beside a figure. A tap opens its tip or, with `isJump`, where to get it. */
export class SmallIcon extends BaseIconView {
  isJump = false;
  #goodsTid = 0;

  constructor() {
    super();
    super.width = SMALL_ICON_SIZE;
    super.height = SMALL_ICON_SIZE;
  }

  override get width(): number {
    return SMALL_ICON_SIZE;
  }

  /** Ignored: the size is fixed. */
  override set width(_width: number) {}

  override get height(): number {
    return SMALL_ICON_SIZE;
  }

  override set height(_height: number) {}

  get goodsTid(): number {
    return this.#goodsTid;
  }

  /** Shows the goods' picture, and takes taps from then on. */
  set goodsTid(tid: number) {
    this.#goodsTid = tid;
    this.icon = tid ? IconManager.getGoodsSmallIconSrc(tid) : undefined;
    this.on("tap", this.#open, this);
  }

  #open(): void {
    if (!this.#goodsTid) return;
    if (this.isJump) OutputAlert.showSources(this.#goodsTid);
    else TipsManager.instance.show(new GoodsInfo(this.#goodsTid));
  }
}

export const smallIcon = builder(SmallIcon);
