import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { PlatformAwardPre } from "../../bridge/rules";
import { IndulgeMsgProxy } from "../IndulgeMsgProxy";
import { indulgeRegisterSkin } from "./indulge.skin";

/** Real-name registration. It stays open until the server has accepted it. */
export class IndulgeRegisterView extends BasePopFrame<PartsOf<typeof indulgeRegisterSkin>> {
  constructor() {
    super("IndulgeRegisterView", indulgeRegisterSkin);
  }

  /** The notice that ends the game leads here too, and must not lie over it. */
  override show(): void {
    App.layer.addToLayer(this, App.indulge.isOpenAuthen ? Layer.Top : Layer.Popups, LayerMode.Modal);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.register);
    // Of a minor whose time is used up there is no other news.
    this.refreshOn([GEvent.INDULGE_UPDATE, QVEvent.HEARTBEAT], this.closeOnceRegistered);
    this.refreshOn([GEvent.SWITCH_CHANGE], this.dispose);
  }

  protected override initData(): void {
    this.parts.rewards.goods = TemplateManager.getPreviewByKey(PlatformAwardPre.realName);
  }

  private register(): void {
    const { nameInput, cardInput } = this.parts;
    if (!nameInput.text.trim()) {
      showTip("indulge12");
    } else if (!App.indulge.checkCertiCode(cardInput.text)) {
      showTip("indulge13");
    } else {
      IndulgeMsgProxy.register(cardInput.text, nameInput.text);
      nameInput.text = "";
      cardInput.text = "";
    }
  }

  private closeOnceRegistered(): void {
    if (!App.indulge.isRegistered) return;
    showTip("Award18");
    this.dispose();
  }
}
