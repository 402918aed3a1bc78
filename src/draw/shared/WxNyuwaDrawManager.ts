import { App } from "@/core/App";
import { asNumberRows } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { singleton } from "@/core/utils/singleton";
import { drawsLeft } from "./prizes";
import { LuckType } from "./protocol";
import { promisedDraws } from "./TenDayDrawManager";

/** The draw of the mini client (`App.wxnyuwa`). */
export class WxNyuwaDrawManager {
  static get instance(): WxNyuwaDrawManager {
    return singleton(WxNyuwaDrawManager);
  }

  /** Draws left until a big reward is certain; the draws towards any of them count. */
  getLastCount(): number {
    const rewards = TemplateManager.getConfigText("WX_NYUWADRAW_BIGREWARD_TYPE");
    const ids = rewards ? asNumberRows(rewards).map(([, id = 0]) => id) : [];
    return drawsLeft(App.lottery.skgmInfo[LuckType.MiniClient], promisedDraws("WX_NYUWA_BAODI"), ids);
  }

  getTotalRmb(): number {
    return App.playerVo.mini_client_rmb;
  }

  getCurStep(): number {
    return 1;
  }
}
