import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { UIConst } from "@/core/ui/UIConst";
import { FindFairyManager } from "./FindFairyManager";
import { FindFairyMsgProxy } from "./FindFairyMsgProxy";
import type { FindFairyPriFrame } from "./frame/views/FindFairyPriFrame";
import { findFairyChecks } from "./redPoints";
import { fairyFormulas } from "./rules/curves";

type FindFairyChecks = typeof findFairyChecks;
type FairyFormulas = typeof fairyFormulas;

declare module "@/core/App" {
  interface AppMembers {
    ff: FindFairyManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The fairies, the progress of the draw, the days signed in and the ghost cards. */
    FIND_FAIRY: [];
    FIND_FAIRY_DRAGON: [];
    FIND_FAIRY_TEN_AVATAR: [];
    FIND_FAIRY_GOD_RULE: [];
    FIND_FAIRY_FIVE_RAY: [];
    FIND_FAIRY_MICRO_COSM: [];
    FIND_FAIRY_GOD_WARE: [];
    FIND_FAIRY_STAR_OCEAN: [];
    FIND_FAIRY_TIAN_JIANG: [];
    FIND_FAIRY_DIRT_REBIRTH: [];
    /** A puppet's income can now be taken. */
    FIND_FAIRY_DIRT_REBIRTH_INCOME: [];
    /** It has been taken at this place of the stage. */
    FIND_FAIRY_DIRT_REBIRTH_GET: [x: number, y: number];
  }
}
declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas extends FairyFormulas {}
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends FindFairyChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FindFairyPriFrame: FindFairyPriFrame;
  }
}

export default defineFeature({
  models: () => ({ ff: FindFairyManager.instance }),
  proxies: [FindFairyMsgProxy],
  frames: { [UIConst.FIND_FAIRY_PRI]: () => import("./frame/views/FindFairyPriFrame") },
  register() {
    addFormulas(fairyFormulas);
    addRedPointChecks(findFairyChecks);
  },
});
