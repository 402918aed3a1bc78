/*
 * Runs a pop-up list whose content is described by a recipe. On opening it subscribes to the map's
 * lists, asks for the current one and shows what is stored; the recipe's event then redraws it. It
 * closes itself once the player's team changes in size, and unsubscribes when it goes.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { FILL, group, type ItemRenderer, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { spacing } from "@/widgets/theme";
import { ListOp } from "../protocol";
import { TeamMsgProxy } from "../TeamMsgProxy";

interface TeamListRecipe<T> {
  titleKey: string;
  emptyKey: string;
  renderer: new () => ItemRenderer<T, object>;
  /** What to ask the server for, and the event that brings it. */
  op: number;
  event: EventName;
  items(): readonly T[];
}

function teamListSkin<T>(name: string, { titleKey, emptyKey, renderer }: TeamListRecipe<T>) {
  return skin(name, () => {
    const rows = list({ renderer, gap: spacing.sm });
    const emptyTip = emptyListTip(emptyKey);
    const frameGroup = popGroup(titleKey, group({ height: 460 }, scroller(FILL, rows), emptyTip));
    return { root: frameGroup, parts: { frameGroup, rows, emptyTip } };
  });
}

/** A list from which a team is formed on the present map. It gives way to the team. */
export class TeamListPop<T> extends BasePopFrame<PartsOf<ReturnType<typeof teamListSkin<T>>>> {
  /**
   * Kept from the start, so that `Close` names the same map as `Open` even if the scene has
   * changed meanwhile.
   */
  private readonly mapId = App.scene.mapId;
  private readonly membersBefore = App.team.myTeam.psnum;

  constructor(
    id: string,
    private readonly recipe: TeamListRecipe<T>,
  ) {
    // Uses the parameter, since `this.recipe` cannot be read before `super` returns.
    super(id, teamListSkin(id, recipe));
  }

  protected override initEvent(): void {
    this.refreshOn([this.recipe.event], this.updateView);
    this.addGevent(GEvent.MY_TEAM_UPDATE, () => {
      const { tid, psnum } = App.team.myTeam;
      // Updates that leave the size alone keep the list open. Going from 0 to 2 members closes it
      // and opens the team's view; going from 2 to 3 only closes it.
      if (!tid || psnum === this.membersBefore) return;
      this.dispose();
      // Whoever invites further members has come from the view of the team, which lies beneath.
      if (this.membersBefore === 0) void App.ui.showPopupByName("MonsterCamMyTeamView");
    });
  }

  protected override initData(): void {
    TeamMsgProxy.monsterTeamUpdateSend(ListOp.Open, this.mapId);
    TeamMsgProxy.monsterTeamSend(this.recipe.op, this.mapId);
    // Shows the list stored last, or the empty tip, until the answer arrives.
    this.updateView();
  }

  protected override removeEvent(): void {
    TeamMsgProxy.monsterTeamUpdateSend(ListOp.Close, this.mapId);
  }

  private updateView(): void {
    const items = this.recipe.items();
    this.parts.rows.items = items;
    this.parts.emptyTip.visible = items.length === 0;
  }
}
