import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { NoviceNodeConTask } from "./guideNodes";
import { TurnUpToolsBar } from "./views/TurnUpToolsBar";

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /** The bar has shown or removed its sign of completion. */
    [GuideView.TurnUpBar]: [step: 1];
  }
}
declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The last trial, which shows no progress. */
    LAST_MIAN_TASKID: number;
  }
}

export default defineFeature({
  guides: { [GuideId.ConTask]: NoviceNodeConTask },

  steps: {
    *bars() {
      yield TurnUpToolsBar.instance;
      yield App.ui.addBar(TurnUpToolsBar.instance);
    },
  },
});
