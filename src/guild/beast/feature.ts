/*
 * Connects the guild beast to the rest of the game. It offers the beast's skill as a source for
 * fights and, in `register`, adds the red-point checks, the switch entry, the jump, the hub tab
 * and two weekly rankings. The entry and the jump share one `open` function, so both lead to the
 * beast tab.
 */
import { skillSource } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { serverClock } from "@/core/time/ServerClock";
import { UIConst } from "@/core/ui/UIConst";
import { DateUtil } from "@/core/utils/DateUtil";
import { guildTexts } from "@/social/ranks/kit/placeTexts";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { FamilyTab } from "../town/FamilyTab";
import { BEAST_EVENTS, BLOOD_EVENTS, beastChecks, beastPageDot } from "./redPoints";
import { BEAST_JUMP, BEAST_RANK_REWARDS, BEAST_SWITCH, beastSkill } from "./rules";

type BeastChecks = typeof beastChecks;

/**
 * Merges the type of `beastChecks` into the shared interface, so a check added there is typed
 * without a second list.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends BeastChecks {}
}

/** The beast fights for every member of its guild. */
const beastSkillSource = skillSource({
  events: [GEvent.FAMILY_INFO, GEvent.FAMILY_CLEARED],
  into: "takeSkill",
  skills: () => {
    // Grade 0 gives no skill; from 1 on, the skill comes from the row of that stage.
    const grade = App.family.fmaGrade;
    return grade > 0 ? [{ temp: beastSkill(grade), grade, sort: 3 }] : [];
  },
});

export default defineFeature({
  skillSources: [beastSkillSource],
  register() {
    const open = () => void SwitchHelps.openFamily(FamilyTab.Beast);
    // A function, so the end of the week is worked out from the server's clock at each call and
    // not once at registration.
    const endSecond = () => serverClock.serverSecond + DateUtil.getEndWeekSec();
    addRedPointChecks(beastChecks);
    functionEntries.register(BEAST_SWITCH, open);
    addJump(BEAST_JUMP, open, { openType: BEAST_SWITCH, page: UIConst.FAMILY });
    addHubTab(UIConst.FAMILY, {
      key: FamilyTab.Beast,
      name: "beastTab",
      label: "family_beast",
      switchId: BEAST_SWITCH,
      page: lazyPage("FamilyBeastView", () => import("./views/FamilyBeastView")),
      redDot: {
        // The tab stands for both pages behind it, so it joins their checks and events.
        check: () => beastPageDot() || beastChecks.checkFamilyBlood(),
        events: [...BEAST_EVENTS, ...BLOOD_EVENTS, GEvent.RANK_LAST_PLACES],
      },
    });
    const score = "familymonster12";
    addRankMode(RankType.family_monster_rank_1, {
      title: "family_beast_people",
      score,
      endSecond,
      places: 20,
      limit: () => Language.getString("familyboss106"),
    });
    addRankMode(RankType.family_monster_rank_2, {
      title: "family_beast_guilds",
      score,
      endSecond,
      rewards: BEAST_RANK_REWARDS,
      texts: guildTexts,
    });
  },
});
