import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { Language } from "@/core/text/Language";
import { ComConst } from "@/core/utils/ComConst";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { figureStand } from "../blocks/figureStand";
import { GoodsDetailsTipFrame } from "./GoodsDetailsTipFrame";

const { PART_WEAPON: WEAPON, PART_BODY: BODY, PART_WING: WING, PART_MOUNT: MOUNT } = AvatarConsts;
/** By the position of the avatar code in `AVATAR_LIST`. */
const PREVIEW_PARTS = [WEAPON, BODY, WING, WEAPON, MOUNT, BODY, BODY, BODY, BODY];
/** The one kind whose art comes in two sexes. */
const FASHION_INDEX = 1;

/** The tip of an appearance goods, with a preview of what it gives. */
export class GoodsDetailsFrame extends GoodsDetailsTipFrame {
  private readonly stand = figureStand();

  constructor() {
    super("GoodsDetailsFrame");
    this.addBlock(this.stand.root);
  }

  protected override initTipbg(template: GoodsTemp): void {
    super.initTipbg(template);
    this.updataAvatarView(template);
  }

  private updataAvatarView({ p7 = "" }: GoodsTemp): void {
    const [code, model] = p7.split(ComConst.SPL1);
    const index = GoodsSonTypeArray.AVATAR_LIST.indexOf(Number(code));
    const part = PREVIEW_PARTS[index];
    this.parts.blocks.visible = Boolean(part && model);
    if (!part || !model) return;
    const sex = index === FASHION_INDEX ? App.playerVo.sex : "";
    this.stand.figure.updatePart(`${model}${sex}`, part);
    this.parts.head.kind = Language.getString("shop27").split(ComConst.SPL1)[index] ?? "";
  }
}
