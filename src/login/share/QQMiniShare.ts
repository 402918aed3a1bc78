import type { MiniLaunchOptions } from "@/core/host/PlatformSdk";
import { singleton } from "@/core/utils/singleton";
import { Emitter } from "@/engine";
import { type ShareQuery, shareSignature } from "./shareSignature";

export const SHARE_QUERY_CHANGED = "SHARE_QUERY_CHANGED";

/** The shared link, if any, through which the player came (`App.qqShare`). */
export class QQMiniShare extends Emitter<{ [SHARE_QUERY_CHANGED]: [] }> implements ShareQuery {
  static get instance(): QQMiniShare {
    return singleton(QQMiniShare);
  }

  /** The launch options, or those of the host's latest show event. */
  onShowData: MiniLaunchOptions = vyrPlatSdk.getMiniLaunchOpt() ?? {};

  constructor() {
    super();
    vyrPlatSdk.onShow?.((options) => {
      this.onShowData = options;
      this.emit(SHARE_QUERY_CHANGED);
    });
  }

  get shareUID(): number {
    return Number(this.onShowData.query?.shareUID) || 0;
  }

  get shareOpenID(): string {
    return this.onShowData.query?.shareOpenID ?? "";
  }

  get shareTime(): number {
    return Number(this.onShowData.query?.shareTime) || 0;
  }

  checkSign(): boolean {
    return this.shareUID > 0 && this.onShowData.query?.sign === shareSignature(this);
  }
}
