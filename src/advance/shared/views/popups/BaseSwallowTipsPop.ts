/*
 * Draws a pill pop-up from one plain description and sends the player's request. On each refresh
 * the subclass's `describe` turns the open parameters into a tip, which `updateView` keeps and
 * writes to the parts. A tap then acts on the kept tip, so it uses the verdict and request that
 * belong to what was last drawn.
 */
import { App } from "@/core/App";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { attrText } from "../../attrText";
import type { Verdict } from "../../rules/Verdict";
import { actOn } from "../actOn";
import type { SwallowTier } from "../parts/growthRows";
import { type SwallowTipsParts, swallowTipsSkin } from "./BaseSwallowTipsPop.skin";
import { RefreshingPop } from "./RefreshingPop";

export interface SwallowTip {
  /** The pill's goods id. */
  tid: number;
  swallowed: number;
  /**
   * The total that may be swallowed, counting those already swallowed. 0 means that there is no
   * room yet.
   */
  room: number;
  /** What the swallowed pills give. */
  attrs: MaybeAttrs;
  /** Where more room comes from. */
  tiers: SwallowTier[];
  verdict: Verdict;
  /**
   * Handed on as a bare function, so it must not rely on `this`.
   */
  send(): void;
}

/** A pill: how many are held and swallowed, what they give, and a button that swallows all that fit. */
export abstract class BaseSwallowTipsPop<Params extends unknown[]> extends RefreshingPop<SwallowTipsParts, Params> {
  private tip: SwallowTip | undefined;

  constructor(id: string) {
    super(id, swallowTipsSkin);
  }

  protected abstract describe(...params: Params): SwallowTip;

  protected override initEvent(): void {
    this.onTap(this.parts.onekeyBtn, () => this.tip && actOn(this.tip.verdict, this.tip.send));
  }

  protected override updateView(...params: Params): void {
    const { parts } = this;
    this.tip = this.describe(...params);
    const { tid, swallowed, room, attrs, tiers, verdict } = this.tip;
    const { name = "", qua = 0 } = TemplateManager.getGoodsTempsById(tid) ?? {};
    parts.itemView.data = new GoodsInfo(tid);
    parts.nameLab.set({ text: name, quality: qua });
    parts.haveLab.richText = Language.getString("414", App.goods.getCountByTId(tid));
    parts.hasLab.richText = Language.getString(room > 0 ? "pinion29" : "advance_pill_later", swallowed, room);
    parts.currAttrLab.richText = attrText(attrs);
    parts.itemGroup.items = tiers;
    parts.tierScroller.visible = tiers.length > 0;
    // With room for 10, 10 swallowed is full and 4 is not. Room 0 doesn't count as full: the
    // button keeps its usual label but is disabled all the same.
    const isFull = room > 0 && swallowed >= room;
    const label = Language.getString(isFull ? "advance_pill_full" : "pinion31");
    parts.onekeyBtn.set({ label, enabled: room > 0 && !isFull });
    // The verdict sets only the red dot. A refused verdict leaves the button enabled, and a tap
    // still reaches `actOn`.
    showRedPoint(parts.onekeyBtn, verdict.ok);
  }
}
