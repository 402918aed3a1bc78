/*
 * Adds a preview block to the gem tip for goods that change how a player is shown. initView asks
 * previewOf for a view that fits the template and adds it centred, or adds nothing if there is
 * none. The rest, such as attributes and use, comes from GemGoodsTips, with isUsable widened to
 * titles.
 */
import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsTemplate } from "@/core/goods/GoodsTemplate";
import { DecorationType } from "@/core/player/DecorationType";
import { CENTER, type DisplayObject, group } from "@/engine";
import { titleView } from "@/widgets/names/BaseAppellView";
import { chatFrame } from "@/widgets/names/BaseChatFrameView";
import { headView } from "@/widgets/names/BaseHeadView";
import { GemGoodsTips } from "./GemGoodsTips";

const CHAT_FRAME = { width: 148, height: 76 } as const;

/** The tip of a title, head, head frame or chat frame, which shows it as the player would wear it. */
export class AppellGoodsTips extends GemGoodsTips {
  constructor() {
    super("AppellGoodsTips");
  }

  protected override get isUsable(): boolean {
    // The inherited test covers activators only; without this addition the base class would offer
    // a title no use button.
    return super.isUsable || GoodsTemplate.isApellGoods(this.goodsData.tid);
  }

  protected override initView(): void {
    // The template may be absent, and then no preview is attempted.
    const preview = this.goodsTemp && previewOf(this.goodsTemp);
    if (preview) this.addBlock(group({ height: 90 }, preview.set(CENTER)));
  }
}

/**
 * Titles are recognised by tid and come first; the other kinds are told apart by masttype.
 * Undefined means that there is nothing to preview.
 */
function previewOf({ tid, p1, masttype, sontype }: GoodsTemp): DisplayObject | undefined {
  const { sex, currentHead, currentFrame } = App.playerVo;
  if (GoodsTemplate.isApellGoods(tid)) {
    // Checked before the view is made, so no title view is created without data for it.
    if (!TemplateManager.getAppellTempById(p1)) return undefined;
    const title = titleView();
    title.setData(p1);
    return title;
  }
  // The goods replaces one half of the portrait and the player's current choice fills the other:
  // here the head is new and the frame is kept, on the next line the reverse.
  if (masttype === DecorationType.Head) return headView({ player: { sex, head: sontype, hfrm: currentFrame } });
  if (masttype === DecorationType.HeadFrame) return headView({ player: { sex, head: currentHead, hfrm: sontype } });
  if (masttype !== DecorationType.ChatFrame) return undefined;
  const bubble = chatFrame();
  bubble.setData(sontype, CHAT_FRAME.width, CHAT_FRAME.height);
  return bubble;
}
