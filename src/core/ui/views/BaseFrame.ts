import type { Container, DisplayObject } from "@/engine";
import { App } from "../../App";
import { LoadingConst } from "../../host/LoadingConst";
import { vyr } from "../../log/vyr";
import { Layer, LayerMode } from "../layers/Layer";
import { BaseUI } from "./BaseUI";
import { watchPerformance } from "./watchPerformance";

/** What a frame needs of the group that draws its background, title and close buttons. */
export interface FrameHost extends Container {
  /** The id of the screen that it frames. */
  id: string;
  /** A text, or the name of a picture. */
  title: string;
  readonly closeButton: DisplayObject | undefined;
  readonly closeButton_up?: DisplayObject | undefined;
  /** Whether the group is already playing its close effect. */
  readonly closing?: boolean;
}

export interface FrameParts {
  frameGroup: FrameHost;
}

/** A full screen, opened by id through the UI manager. What is added to it goes into its frame group. */
export class BaseFrame<P extends FrameParts = FrameParts> extends BaseUI<P> {
  get title(): string {
    return this.parts.frameGroup.title;
  }

  set title(title: string) {
    this.parts.frameGroup.title = title;
  }

  get closeButton(): DisplayObject | undefined {
    return this.parts.frameGroup.closeButton;
  }

  get closeButton_up(): DisplayObject | undefined {
    return this.parts.frameGroup.closeButton_up;
  }

  /** Hook: takes the open parameters before the frame is shown, and again whenever the open frame is given others. */
  preData(..._params: unknown[]): void {}

  /** Answers whether the UI manager is to put the frame on its layer; a frame that places itself answers false. */
  showFrame(): boolean {
    if (!LoadingConst.IS_MOBILE) return true;
    App.layer.addToLayer(this, Layer.Frames, LayerMode.Frame);
    return false;
  }

  /** On phones a tap beside the frame works like its close button. */
  touchBlankSpace(): void {
    if (LoadingConst.IS_MOBILE && !this.disposed && !this.parts.frameGroup.closing) this.closeButton?.dispatchTap();
  }

  override addChild<Child extends DisplayObject>(child: Child): Child {
    return this.contentHost === this ? super.addChild(child) : this.contentHost.addChild(child);
  }

  override removeChild<Child extends DisplayObject>(child: Child): Child {
    if (child.parent === this) return super.removeChild(child);
    if (!child.parent && !this.disposed) vyr.warn("not child");
    child.removeFromParent();
    return child;
  }

  protected get contentHost(): Container {
    return this.parts.frameGroup;
  }

  protected override init(): void {
    this.touchThrough = false;
    this.parts.frameGroup.id = this.id;
    watchPerformance(this);
    super.init();
  }
}
