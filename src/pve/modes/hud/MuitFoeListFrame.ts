/*
 * Lists the players round a boss whom the player may turn on, with their life and a button for
 * each. The function given to preData tells who is there. It is asked again whenever a role joins
 * or leaves, and its answer is filtered by listed and merged into the rows on show. A tap only
 * announces the chosen foe by an event and then asks for the frame to close.
 */
import type { RoleHandler } from "@/battle/units/RoleHandler";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { inPercent } from "@/core/utils/shares";
import { column, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { headView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, progressBar, rowPlate, smallDangerButton, spacing } from "@/widgets/theme";

const foeItemSkin = skin("MuitFoeItem", () => {
  const head = headView({ size: 60 });
  const nameTxt = heading();
  const lifeBar = progressBar({ tone: "red", labelled: false, height: 12, maximum: 100, alignSelf: "stretch" });
  const atkBtn = smallDangerButton("belong_attack");
  return {
    root: rowPlate(head, column({ flex: 1, gap: spacing.xs }, nameTxt, lifeBar), atkBtn),
    parts: { head, nameTxt, lifeBar, atkBtn },
  };
});

/** A player round the boss whom this one could turn on. */
class MuitFoeItem extends BaseItemRenderer<RoleHandler, PartsOf<typeof foeItemSkin>> {
  constructor() {
    super(foeItemSkin);
  }

  protected override initEvent(): void {
    // Life changes without anybody coming or going, so each row refreshes itself apart from the
    // list.
    this.refreshOn([GEvent.MAP_ATTACK, GEvent.MAP_ROLE_HP]);
    this.onTap(this.parts.atkBtn, () => {
      if (!this.data) return;
      // The choice goes out before the call to close, while the row still has its data.
      DispatcherManager.dispatch(GEvent.MAP_SELECTED_FOE, this.data.data);
      DispatcherManager.dispatch(GEvent.POP_CLOSE);
    });
  }

  protected override dataChanged({ data, isDie }: RoleHandler): void {
    const { head, nameTxt, lifeBar, atkBtn } = this.parts;
    head.player = data;
    nameTxt.text = data.name;
    // A dead role shows an empty bar whatever its lefthp says. With 300 of 1200 left, a quarter is
    // filled.
    lifeBar.value = isDie ? 0 : inPercent(data.attr.lefthp, data.attr.hp);
    // The dead stay in the list as long as they are on the map, but cannot be chosen.
    atkBtn.enabled = !isDie;
  }
}

const foeListSkin = skin("MuitFoeListFrame", () => {
  const foeList = list({ renderer: MuitFoeItem, gap: spacing.sm });
  const emptyTxt = caption("belong_nobody", { textAlign: "center" });
  const frameGroup = popGroup("map4", emptyTxt, scroller({ height: 400 }, foeList));
  return { root: frameGroup, parts: { frameGroup, foeList, emptyTxt } };
});

/** The other players round a boss, without guild mates, as they come and go. */
export class MuitFoeListFrame extends BasePopFrame<PartsOf<typeof foeListSkin>> {
  private rolesThere: () => readonly RoleHandler[] = () => [];

  /**
   * The id can be replaced, so that a subclass may use the same skin under its own name.
   */
  constructor(id = "MuitFoeListFrame") {
    super(id, foeListSkin);
  }

  override preData(rolesThere: () => readonly RoleHandler[]): void {
    this.rolesThere = rolesThere;
    this.updateList();
  }

  /** Hook: whom it lists, in which order. */
  protected listed(roles: readonly RoleHandler[]): RoleHandler[] {
    const { uid, familyid } = App.playerVo;
    // Guilds are compared only if the player has one. Otherwise two players without a guild would
    // have equal ids and count as mates.
    return roles.filter(({ data }) => data.id !== uid && !(familyid && data.familyid === familyid));
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
    this.refreshOn([GEvent.MAP_ADD_ROLE, GEvent.MAP_REMOVE_ROLE], this.updateList);
  }

  /** Newcomers join at the end, so that no row moves away under the player's finger. */
  private updateList(): void {
    const { foeList, emptyTxt } = this.parts;
    const foes = this.listed(this.rolesThere());
    // Known rows keep their order and lose only those who have left. With rows A, B, C and the
    // roles C, D, A now there, known is A, C and the list becomes A, C, D. Roles are matched by
    // identity, so a new handler for the same player goes to the end.
    const known = foeList.items.filter((role) => foes.includes(role));
    foeList.items = [...known, ...foes.filter((role) => !known.includes(role))];
    emptyTxt.visible = foes.length === 0;
  }
}
