import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { Alert, type AlertOptions, type AlertRequest } from "@/core/ui/Alert";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { PopUI } from "@/core/ui/views/PopUI";
import type { AlertParts } from "./BaseAlert.skin";

/** What every kind of alert does: shows the message and the buttons asked for, and reports the answer once. */
export class AlertView<P extends AlertParts, Options extends AlertOptions = AlertOptions> extends PopUI<P> {
  protected request: AlertRequest<Options> | undefined;

  override preData(request: AlertRequest<Options>): void {
    this.request = request;
    const { titleLab, contextLab, promptBox, noBtn, yesBtn } = this.parts;
    titleLab.text = request.title;
    contextLab.richText = request.message;
    promptBox.set({ visible: Boolean(request.promptKey), selected: request.promptDefault });
    noBtn.visible = (request.buttons & Alert.NO) !== 0;
    yesBtn.visible = (request.buttons & Alert.YES) !== 0;
    if (request.yesLabel) yesBtn.label = request.yesLabel;
    request.shown?.(yesBtn);
  }

  override show(): void {
    App.layer.addToLayer(this, Layer.Top, LayerMode.Modal);
  }

  /** A question wants an answer. */
  override enabelTouchClose(): boolean {
    return true;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.yesBtn, this.__confirmHandler);
    this.onTap(this.parts.noBtn, this.__cancelHandler);
    this.onTap(this.parts.closeBtn, this.__cancelHandler);
    const { endSecond } = this.request ?? {};
    if (endSecond) this.addGevent(QVEvent.HEARTBEAT, () => App.clock.serverSecond >= endSecond && this.dispose());
  }

  /** Only a yes is remembered: "do not ask again" beside a no must not turn later questions into a yes. */
  private __confirmHandler(): void {
    if (this.request?.promptKey) Alert.PromptDict.set(this.request.promptKey, this.parts.promptBox.selected);
    this.__closeBtnHandler();
    this.request?.confirm?.();
  }

  private __cancelHandler(): void {
    this.__closeBtnHandler();
    this.request?.cancel?.();
  }
}
