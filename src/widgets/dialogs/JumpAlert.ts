/*
 * Adds a tappable message to the plain alert, and lets an event close it from outside.
 */
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import type { JumpAlertOptions } from "@/core/ui/Alert";
import { AlertView } from "./AlertView";
import { type AlertParts, baseAlertSkin } from "./BaseAlert.skin";

/** The alert of `Alert.showJump`: a tap on its message follows a go-to link. */
export class JumpAlert extends AlertView<AlertParts, JumpAlertOptions> {
  constructor() {
    super("JumpAlert", baseAlertSkin);
  }

  protected override initEvent(): void {
    // Keeps the buttons and the time limit working.
    super.initEvent();
    this.onTap(this.parts.contextLab, this.followLink);
    this.addGevent(GEvent.ALERT_CLOSE, this.dispose);
  }

  private followLink(): void {
    const { jumpid, jumpParams } = this.request ?? {};
    // Without a jump id the tap does nothing and the alert stays open.
    if (!jumpid) return;
    TaskHelp.skip(jumpid, jumpParams);
    this.dispose();
  }
}
