/*
 * Builds the band's page from a top panel, a two-column grid of mode buttons and a line with the
 * season's dates. When the page is set up, it fills the grid from the registry, lets the modes ask
 * for fresh data and writes the dates. A later band update rewrites the dates alone, because the
 * top panel listens for that event itself.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { DAY_SECONDS } from "@/core/time/units";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { type PartsOf, row, skin, spacer, tileList } from "@/engine";
import { caption, page, spacing } from "@/widgets/theme";
import { openingTasksButton } from "../../found/views/openingTasksButton";
import { bandModes } from "../../model/bandModes";
import { BattleTeamMainBtnItem } from "./BattleTeamMainBtnItem";
import { BattleTeamTopView } from "./BattleTeamTopView";

/** A season's first and last minute are left out of what is shown. */
const MARGIN = 60;

const mainSkin = skin("BattleTeamMainView", () => {
  const modes = tileList({ columns: 2, gap: spacing.md, renderer: BattleTeamMainBtnItem });
  const seasonTxt = caption({ wordWrap: false });
  const foot = row({ justify: "center", gap: spacing.md }, seasonTxt, openingTasksButton());
  const root = page({ gap: spacing.lg }, new BattleTeamTopView(), modes, spacer(), foot);
  return { root, parts: { modes, seasonTxt } };
});

/** The band, and all that its members do together. */
export class BattleTeamMainView extends BaseUI<PartsOf<typeof mainSkin>> {
  constructor() {
    super("BattleTeamMainView", mainSkin);
  }

  protected override initData(): void {
    // Sorting by number makes the buttons follow the mode numbers, whatever order the modes were
    // registered in.
    this.parts.modes.items = bandModes.keys().sort((a, b) => a - b);
    for (const mode of bandModes.values()) mode.refresh?.();
    this.refreshOn([GEvent.MY_BT_INFO_UPDATE], this.showSeason);
    this.showSeason();
  }

  private showSeason(): void {
    const end = (App.bt.teamInfo.et ?? 0) - MARGIN;
    // `end` has already lost one margin, so two are added to land one minute after the season's
    // start. With `et` 1,000,000 and 7 days: 999,940 - 604,800 + 120 = 395,260, which is 60 past
    // 395,200.
    const start = end - DAY_SECONDS * App.bt.stayDay + 2 * MARGIN;
    const [from, to] = [start, end].map((second) => DateUtil.formatDateBySec_1(second, false));
    this.parts.seasonTxt.text = Language.getString("bt206", from ?? "", to ?? "");
  }
}
