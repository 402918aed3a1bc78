/*
 * Shows the QR code that belongs to the channel the game runs on, with a preview of the reward for
 * following the account.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { PlatformSnKey } from "@/core/host/PlatformSnKey";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { PlatformAwardPre } from "../../bridge/rules";
import { getQrCodeIcon } from "../pictures";
import { qrCodePopSkin } from "./QrCodePop.skin";

const COMMON_QR_CODE = 1;
/**
 * The checks are kept as functions and run when the pop-up fills itself. The first that holds
 * wins: if the first fails and the second holds, the code is 3. If none holds, it is 1.
 */
const CHANNEL_QR_CODES = [
  { isChannel: PlatformSnKey.isMorvan_5, code: 2 },
  { isChannel: PlatformSnKey.isMorvan_7, code: 3 },
  { isChannel: PlatformSnKey.isMorvan_8, code: 4 },
  { isChannel: PlatformSnKey.isMorvan_11, code: 5 },
];

/** The official account of the publishing channel. */
export class OfficeAccountFocusPop extends BasePopFrame<PartsOf<typeof qrCodePopSkin>> {
  constructor() {
    super("OfficeAccountFocusPop", qrCodePopSkin);
  }

  protected override initData(): void {
    const { qrImg, rewards } = this.parts;
    qrImg.source = getQrCodeIcon(CHANNEL_QR_CODES.find(({ isChannel }) => isChannel())?.code ?? COMMON_QR_CODE);
    rewards.goods = TemplateManager.getPreviewByKey(PlatformAwardPre.officialAccount);
  }
}
