/*
 * Plugs the map side of the companions into two battle slots when the feature registers: factories
 * for the followers of players, robots and roles, and for the skill title view. Each create call
 * builds a new object, and App.skgmSkillai is looked up only when resetCD runs.
 */
import { companionsSlot } from "@/battle/maps/fightSlots";
import { shikigamiTitleSlot } from "@/battle/visuals/SkillNameAction";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { MapPlayerFollowObiter } from "./MapPlayerFollowObiter";
import { MapRobotFollowObiter } from "./MapRobotFollowObiter";
import { MapRoleFollowObiter } from "./MapRoleFollowObiter";
import { ShikigamiSkillTitleView } from "./ShikigamiSkillTitleView";

export default defineFeature({
  register() {
    companionsSlot.fill({
      createFollow: (field) => new MapPlayerFollowObiter(field),
      createRobotFollow: (field) => new MapRobotFollowObiter(field),
      createRoleFollow: () => new MapRoleFollowObiter(),
      resetCD: () => App.skgmSkillai.resetCD(),
    });
    shikigamiTitleSlot.fill({ create: () => new ShikigamiSkillTitleView() });
  },
});
