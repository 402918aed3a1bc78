/*
 * Turns each challenge family into a tab with its own page, switch and red dot. The tabs are built
 * once, when the module loads, and the titles come from the same list, so tabs and titles keep the
 * same order.
 */
import type { Tab } from "@/widgets/kit/Tab";
import { CampTabView } from "../../camps/views/CampTabView";
import { CHALLENGE_FAMILIES, type ChallengeFamily, COMPANION_CAMPS } from "../families";
import { CHALLENGE_EVENTS, familyDot } from "../redPoints";
import { ChallengeShikigamiView } from "./ChallengeShikigamiView";
import { ChallengeSuitCampView } from "./ChallengeSuitCampView";

const pageOf = (family: ChallengeFamily) =>
  family === COMPANION_CAMPS
    ? new ChallengeShikigamiView()
    : new ChallengeSuitCampView("ChallengeSuitCampView", family);

const tabs = CHALLENGE_FAMILIES.map(
  (family): Tab => ({
    key: family.kind,
    label: family.label,
    name: `challengeTab${family.kind}`,
    switchId: family.switchId,
    teaser: true,
    // A function, so a page is built when it is asked for and not along with the tabs.
    page: () => pageOf(family),
    redDot: { check: () => familyDot(family), events: CHALLENGE_EVENTS },
  }),
);

/** The companion camps, and those of the three kinds of god suits. */
export class ChallengeView extends CampTabView {
  constructor() {
    super(
      "ChallengeView",
      tabs,
      CHALLENGE_FAMILIES.map(({ title }) => title),
    );
  }
}
