/*
 * Fills the shared QR code pop-up for one channel's account. The account and the number of its
 * picture come from a config row, the reward preview from the template manager and the words from
 * the language texts.
 */
import { App } from "@/core/App";
import { ConfigConst } from "@/core/config/ConfigConst";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { PlatformAwardPre } from "../../bridge/rules";
import { getTmsFocusQrIcon } from "../pictures";
import { qrCodePopSkin } from "./QrCodePop.skin";

/** The tamsin channel's account. Its reward comes by itself, on entering the game from there. */
export class TmsFocusWelfarePop extends BasePopFrame<PartsOf<typeof qrCodePopSkin>> {
  constructor() {
    super("TmsFocusWelfarePop", qrCodePopSkin);
  }

  protected override initData(): void {
    const { qrImg, descTxt, rewards, copyBtn } = this.parts;
    // A missing row becomes an empty array, so account is undefined and qrCode is 1. The default
    // also covers a row that holds the account alone.
    const [account, qrCode = 1] = App.config.getDataByName(ConfigConst.TMS_FOCUS_WELFARE) ?? [];
    descTxt.text = Language.getString("host_tamsin_desc");
    rewards.goods = TemplateManager.getPreviewByKey(PlatformAwardPre.tamsinFollow);
    copyBtn.visible = true;
    if (!account) return;
    qrImg.source = getTmsFocusQrIcon(qrCode);
    this.onTap(copyBtn, () => App.platform.copyText(account));
  }
}
