/*
 * Turns link data into a tappable icon. `chooseJump` settles both the picture and the target
 * whenever data arrives; the picture is drawn at once, while the target waits in `jumpid` until
 * the tap follows it.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import { IconManager } from "@/core/resources/IconManager";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "../rows/BaseItemRenderer";
import { jumpIconSkin } from "./JumpIconItem.skin";
import { chooseJump, type JumpIconData } from "./jumpChoice";

/**
 * Merges the event into the shared `GameEvents` type; the empty tuple means it carries no
 * arguments.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A link has been followed out of a pop-up, which should close. */
    CLOSE_POP: [];
  }
}

/** A list cell that sends the player to a feature. */
export class JumpIconItem extends BaseItemRenderer<JumpIconData, PartsOf<typeof jumpIconSkin>> {
  override elastic = false;
  /**
   * Overwritten together with the icon, so a reused cell never pairs a new picture with an old
   * target.
   */
  private jumpid = 0;

  constructor() {
    super(jumpIconSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.jumpBtn, this.follow);
  }

  protected override dataChanged(data: JumpIconData): void {
    const { jumpid, icon } = chooseJump(data);
    this.jumpid = jumpid;
    this.parts.jumpBtn.parts.iconImg.icon = IconManager.getResultsOpenIcon(icon);
  }

  /**
   * Starts the jump first and then announces `CLOSE_POP`, without checking whether the jump led
   * anywhere.
   */
  private follow(): void {
    TaskHelp.skip(this.jumpid);
    DispatcherManager.dispatch(GEvent.CLOSE_POP);
  }
}
