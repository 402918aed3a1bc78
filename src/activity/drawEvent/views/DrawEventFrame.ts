/*
 * Gives each running part of a draw event its tab. Tabs come from the base class, except that the
 * two ranking parts get a page built here, with a button leading back to the draw.
 */
import { Language } from "@/core/text/Language";
import type { FrameProps } from "@/widgets/frame/FrameGroup";
import type { Tab } from "@/widgets/kit/Tab";
import { ActivityHubFrame } from "../../frame/views/ActivityHubFrame";
import type { FunnyVo } from "../../model/FunnyVo";
import { RaceRankView } from "../../races/views/RaceRankView";
import type { DrawEventModel } from "../DrawEventModel";

/** The parts of an event round a draw, one a tab. It opens with an activity type. */
export abstract class DrawEventFrame extends ActivityHubFrame {
  protected constructor(
    id: string,
    private readonly model: DrawEventModel,
    look: FrameProps,
  ) {
    super(id, look);
  }

  protected activities(): readonly FunnyVo[] {
    return this.model.getFunnyList();
  }

  protected override tabOf(activity: FunnyVo): Tab {
    const { types, list, guildList } = this.model.terms;
    const tab = super.tabOf(activity);
    if (activity.type !== types.rank && activity.type !== types.guildRank) return tab;
    const road = {
      how: Language.getString("draw_event_rank_how"),
      goKey: "draw_event_go",
      go: () => this.showType(types.draw),
    };
    // The copy keeps all else of the base tab. Whichever list is shown, the activity passed along
    // is the tab's own, so players' and guild ranks stay apart.
    return { ...tab, page: () => new RaceRankView(activity.type === types.rank ? list : guildList, activity, road) };
  }
}
