/*
 * Shows who owns a boss's drop and turns a tap on the button into `MAP_SELECTED_FOE`. The caller
 * supplies two things separately: `data`, which redraws the panel at once, and `role`, which is
 * read only at the tap. `show` and `hide` merely add the panel to its layer and take it out.
 */
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { inPercent } from "@/core/utils/shares";
import type { PartsOf } from "@/engine";
import type { HeadRecord } from "@/widgets/names/BaseHeadView";
import { isGuildMate } from "../../modes/hud/UltimateBlongView";
import { bossBelongSkin } from "./BossBelongView.skin";

/** Without a `uid`, nobody owns the boss. */
export interface Ownership extends HeadRecord {
  name?: string;
  /** 0 for no guild. */
  familyid?: number;
  /** The boss's life. */
  lefthp?: number;
  /**
   * The whole that `lefthp` is measured against: 300 of 1200 shows as 25%.
   */
  hp?: number;
}

/** Who owns a boss's drop, with a button to contest it. */
export class BossBelongView extends BaseUI<PartsOf<typeof bossBelongSkin>> {
  /** The owner's unit on the map. */
  role: BaseAvatarHandler | undefined;

  constructor() {
    super("BossBelongView", bossBelongSkin);
    // Draws the state without an owner. The setter writes to the parts, so it can run only after
    // `super` has built them.
    this.data = {};
  }

  set data(ownership: Ownership) {
    const { head, nameTxt, ownBar, rivalBar, ownMark, attackBtn } = this.parts;
    const { uid, name, familyid, lefthp = 0, hp = 0 } = ownership;
    // Without the test for a `uid`, two missing ids would count as equal.
    const isOwn = Boolean(uid) && uid === App.playerVo.uid;
    const percent = Math.floor(inPercent(lefthp, hp));
    head.player = uid ? ownership : {};
    nameTxt.text = (uid && name) || Language.getString("rank10");
    ownMark.visible = isOwn;
    attackBtn.visible = Boolean(uid) && !isOwn && !isGuildMate(familyid);
    for (const bar of [ownBar, rivalBar]) {
      bar.labelFunction = () => (uid ? `${percent}%` : "");
      // Just one bar is visible. Without an owner that is the red one, full and with no label.
      bar.set({ value: uid ? percent : bar.maximum, visible: isOwn === (bar === ownBar) });
    }
  }

  show(): void {
    if (!this.parent) App.layer.addToLayer(this, Layer.MapOverlay);
  }

  hide(): void {
    this.removeFromParent();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.attackBtn, () => {
      // As long as no unit is set, a tap does nothing.
      if (this.role) DispatcherManager.dispatch(GEvent.MAP_SELECTED_FOE, this.role.data);
    });
  }
}
