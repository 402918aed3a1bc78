/*
 * Adds the godwares to the game without a frame of their own: each seat's page becomes a tab in
 * the frame that already hosts the seat. The host table gives frame, tab key and page, and
 * register walks the seats to make a jump and a hub tab out of each entry. Before that it supplies
 * the checks and the growth data, which read grades from App.lx at the time they are asked.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { godwareAttrsSlot } from "@/advance/shared/slots";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import { UIConst } from "@/core/ui/UIConst";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage, type Tab } from "@/widgets/kit/Tab";
import { HallTab, isGuildSeat, SEATS, Seat, TeamTab, WarTab } from "../palace";
import { godwareJump } from "./protocol";
import { GODWARE_EVENTS, godwareChecks } from "./redPoints";
import { godwareAttrs, godwareSwitch } from "./rules";

type GodwareChecks = typeof godwareChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends GodwareChecks {}
}

/**
 * The six pages come from one module, so they share this import, and lazyPage picks its page by
 * the exported name.
 */
const pages = () => import("./views/godwarePages");

/** The frames that host the seats host their godwares too, each under a key that the frame leaves free. */
const HOSTS: Record<Seat, [frame: ScreenId, key: number, page: Tab["page"]]> = {
  [Seat.Emperor]: [UIConst.LINGXIAO, HallTab.Godware, lazyPage("EmperorGodwareView", pages)],
  [Seat.War]: [UIConst.LINGXIAO_WAR, WarTab.Godware, lazyPage("WarGodwareView", pages)],
  [Seat.Mine]: [UIConst.MINE, 2, lazyPage("MineGodwareView", pages)],
  [Seat.GuildWar]: [UIConst.FAMILY_WAR, 2, lazyPage("GuildWarGodwareView", pages)],
  [Seat.GuildBoss]: ["FamilyBossFrame", 3, lazyPage("GuildBossGodwareView", pages)],
  [Seat.Team]: ["LingXiaoTeamFrame", TeamTab.Godware, lazyPage("TeamGodwareView", pages)],
};

export default defineFeature({
  register() {
    addRedPointChecks(godwareChecks);
    // The row's sonType is the seat. Grade and skill are read inside the function, so attributes
    // follow the current state of App.lx and not that at registration.
    godwareAttrsSlot.fill((row) =>
      godwareAttrs(row, {
        grade: App.lx.getLxgodwareGrade(row.sonType),
        skill: App.lx.getLxgodwareSkillGrade(row.sonType),
      }),
    );
    addGrowthOwner(UpgradeType.Godware, { star: (seat) => App.lx.getLxgodwareGrade(seat) });
    for (const seat of SEATS) {
      // The same key serves the jump and the tab, so a link lands on the page it means. For the
      // mine, the jump opens the frame with 2 and the tab is added under key 2, also as its order.
      const [frame, key, page] = HOSTS[seat];
      const open = openHelper({ screen: frame });
      addJump(godwareJump(seat), () => open(key), { openType: godwareSwitch(seat), page: frame });
      addHubTab(frame, {
        key,
        page,
        order: key,
        name: `godware_${seat}`,
        label: "lxsq_godware",
        switchId: godwareSwitch(seat),
        isGlobal: isGuildSeat(seat),
        redDot: { check: () => godwareChecks.checkLxGodwareTogRP(seat), events: GODWARE_EVENTS },
      });
    }
  },
});
