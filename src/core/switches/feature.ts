/*
 * Ties switches, unveils and previews into the app: it declares their events and the
 * `App.openfeatures` member, supplies the model and both message proxies, and registers the red
 * point for preview rewards.
 */
import { App } from "../App";
import { TemplateManager } from "../config/TemplateManager";
import { defineFeature } from "../features/defineFeature";
import { addRedPointChecks } from "../redpoint/RedPointUtils";
import { OpenFeaturesManager } from "./OpenFeaturesManager";
import { OpenFuncMsgProxy } from "./OpenFuncMsgProxy";
import { PreviewMsgProxy } from "./PreviewMsgProxy";
import { canTakePreviewReward, type FunctionPreview } from "./rules";

declare module "@/core/App" {
  interface AppMembers {
    openfeatures: OpenFeaturesManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    FUNC_OPEN_CHANGE: [];
    /** A preview reward has been taken. */
    FUN_OPEN_GET: [];
  }
}

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether the reward of one of these previews, by default of any, is waiting. */
    checkFunRedpoint(previews?: { data?: Readonly<Record<string, FunctionPreview>> }): boolean;
  }
}

export default defineFeature({
  register() {
    addRedPointChecks({
      // Without an argument the whole preview table is tested; an object without `data` tests
      // nothing and gives false. The player is read at each call, so a reward recorded as taken no
      // longer counts.
      checkFunRedpoint: ({ data = {} } = { data: TemplateManager.getTable("funcpreviewtemp") }) =>
        Object.values(data).some((preview) => canTakePreviewReward(preview, App.playerVo)),
    });
  },
  models: () => ({ openfeatures: OpenFeaturesManager.instance }),
  proxies: [OpenFuncMsgProxy, PreviewMsgProxy],
});
