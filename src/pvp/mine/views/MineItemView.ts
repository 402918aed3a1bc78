/*
 * Draws one slot of the floor on show, with the vein, the holder's head and name, and the boxes if
 * the node is the player's. `show` reads the node from `App.mine` by its number and remembers only
 * that number. A tap looks the node up again and opens `MineItemPop` with it. Nothing here listens
 * for changes, so whoever owns the view has to call `show` again after an update.
 */
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, group, image, type PartsOf, skin } from "@/engine";
import { powerText } from "@/social/people/powerText";
import { iconView } from "@/widgets/items/BaseIconView";
import { headView } from "@/widgets/names/BaseHeadView";
import { caption, colors, ONE_LINE, outlinedText } from "@/widgets/theme";
import { mineArt, UNKNOWN_QUALITY } from "../mineArt";
import { OccupantType } from "../protocol";
import { mineBox } from "./MineBoxView";
import { MineItemPop } from "./MineItemPop";

const SIZE = { width: 170, height: 160 } as const;
const HEAD = 46;

const nodeSkin = skin("MineItemView", () => {
  const veinImg = image("", { horizontalCenter: 0, top: 0, width: 120, height: 120 });
  const head = headView({ size: HEAD, left: 8, top: 56 });
  const bossHead = iconView({ width: HEAD, height: HEAD, left: 8, top: 56 });
  const nameTxt = outlinedText({ ...ONE_LINE, size: 17, maxWidth: 160 });
  const capTxt = caption({ ...ONE_LINE, textColor: colors.textGold });
  const boxView = mineBox({ right: 2, top: 46 });
  const words = column({ horizontalCenter: 0, bottom: 2, align: "center", gap: 0 }, nameTxt, capTxt);
  return {
    root: group({ ...SIZE, touchThrough: false }, veinImg, head, bossHead, words, boxView),
    parts: { veinImg, head, bossHead, nameTxt, capTxt, boxView },
  };
});

/** A node of the floor on show: its vein, and whoever holds it. */
export class MineItemView extends BaseUI<PartsOf<typeof nodeSkin>> {
  /**
   * Only the number is kept, so a tap hands on the node as the model holds it at that moment, or
   * does nothing if it is gone.
   */
  private nid = 0;

  constructor() {
    super("MineItemView", nodeSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      const node = App.mine.getNodeInfoByNid(this.nid);
      if (node) App.ui.popup(UIConst.MINE, MineItemPop, null, node);
    });
  }

  /** @param nid 0 for an empty slot. */
  show(aid: number, nid: number): void {
    const { veinImg, head, bossHead, nameTxt, capTxt, boxView } = this.parts;
    const node = App.mine.getNodeInfoByNid(nid);
    this.nid = nid;
    // A number without a node hides the whole slot. The return below then leaves the old contents
    // in place, unseen until the next `show` with a known node.
    this.visible = node !== undefined;
    if (!node) return;
    const { occs } = node;
    const isOwn = occs?.uid === App.playerVo.uid;
    veinImg.source = mineArt.vein(App.mine.getAreaInfoByAid(aid)?.qua ?? UNKNOWN_QUALITY);
    // At most one of the two heads shows, and neither does on a vacant node, where `occs` is
    // absent.
    head.visible = occs?.type === OccupantType.Player;
    bossHead.visible = occs?.type === OccupantType.Boss;
    if (occs && head.visible) head.player = occs;
    if (occs && bossHead.visible) bossHead.icon = IconManager.getBossHeadIconById(occs.head);
    nameTxt.text = occs?.name ?? Language.getString("mine_vacant");
    nameTxt.textColor = isOwn ? colors.gain : colors.text;
    capTxt.text = occs ? powerText(occs.cap) : "";
    // Passing `undefined` hides the boxes, so those of other holders are not shown. On the
    // player's own node, a `box` of 3 reads ×3 and a `box` of 0 hides the view as well.
    boxView.updateData(isOwn ? node : undefined);
  }
}
