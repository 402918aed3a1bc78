/*
 * Gives a pop-up its window and ties closing to the view around it. The close button and the two
 * close events both look up the nearest `BaseUI` ancestor, but only the button plays a sound or
 * goes through the pop-up's own close handler.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { UIConst } from "@/core/ui/UIConst";
import type { FrameHost } from "@/core/ui/views/BaseFrame";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Component, type Content, type DisplayObject, type LinearProps, type PartsOf, splitContent } from "@/engine";
import { popGroupSkin } from "./PopGroup.skin";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Closes every pop-up that has a `PopGroup`. */
    POP_CLOSE: [];
  }
}

/** The window of a pop-up: its title and a close button that closes the view it sits in. */
export class PopGroup extends Component<PartsOf<ReturnType<typeof popGroupSkin>>> implements FrameHost {
  readonly frameKind = UIConst.FRAME_POPUI;
  id = "";

  get title(): string {
    return this.parts.titleLab.text;
  }

  /**
   * An empty title is ignored, so it cannot clear the one shown.
   */
  set title(title: string) {
    if (title) this.parts.titleLab.text = title;
  }

  get closeButton(): DisplayObject {
    return this.parts.closeBtn;
  }

  protected override childrenCreated(): void {
    this.parts.closeBtn.on("tap", this.__closeHandler, this);
    // The owner is looked up when the event comes, not now; without one, nothing happens. A
    // `BasePopFrame` is disposed directly here, too.
    listenWhileAlive(this, [GEvent.POP_CLOSE, GEvent.CLOSE_EVENT_POP], () => this.owner()?.dispose());
  }

  private __closeHandler(): void {
    const owner = this.owner();
    // Such a frame handles its own closing, so neither the sound nor the disposal below runs for
    // it.
    if (owner instanceof BasePopFrame) {
      owner.__closeBtnHandler();
      return;
    }
    App.sound.playEff(SoundIds.click_5);
    owner?.dispose();
  }

  /**
   * Climbs from the parent to the first `BaseUI`, or returns null when the ancestors run out.
   */
  private owner(): DisplayObject | null {
    let ancestor = this.parent;
    while (ancestor && !(ancestor instanceof BaseUI)) ancestor = ancestor.parent;
    return ancestor;
  }
}

/** The root of a pop-up's skin: `const frameGroup = popGroup("gameset01", message, footer(yesBtn))`. */
export function popGroup(titleKey: string | undefined, ...content: Content<LinearProps>): PopGroup {
  const [props, children] = splitContent(content);
  return new PopGroup(popGroupSkin(props, children)).set({ title: titleKey ? Language.getString(titleKey) : "" });
}
