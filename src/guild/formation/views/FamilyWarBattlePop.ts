/*
 * Lets the player pick one of the squads and join it. A row carries just the mode and a squad
 * number, and looks up the members itself each time it is drawn. Confirming notes the wanted squad
 * and asks the mode to join; nothing closes at that point. The mode's events then redraw the rows
 * and decide the end: the pop-up goes when joining is no longer possible, or when the player turns
 * up in the wanted squad.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { sumOf } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, group, image, list, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  caption,
  footer,
  heading,
  highlightPlate,
  primaryButton,
  rowPlate,
  smallButton,
  spacing,
} from "@/widgets/theme";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { FigureView } from "@/world/avatar/figures/FigureView";
import type { ShownSquad, SquadMode } from "../FormationMode";
import { squadBadge } from "../squadArt";
import { SQUADS } from "../stands";
import { FamilyWarTeamPop } from "./FamilyWarTeamPop";

const STAGE = { width: 104, height: 108 } as const;
/**
 * Puts the figure's origin at the middle of the stage's lower edge, x 52 and y 108, at about a
 * third of its size.
 */
const FIGURE = { x: STAGE.width / 2, y: STAGE.height, scaleX: 0.32, scaleY: 0.32 } as const;

const itemSkin = skin("FamilyWarBattleItem", () => {
  const figure = new FigureView().set(FIGURE);
  const badgeImg = image("", { width: 56, height: 56 });
  const nameTxt = heading();
  const capTxt = caption();
  const countTxt = caption();
  const lookBtn = smallButton("guild_squad_look");
  const root = rowPlate(
    group(STAGE, figure),
    badgeImg,
    column({ flex: 1, gap: 2 }, nameTxt, capTxt, countTxt),
    lookBtn,
  );
  return {
    root,
    parts: { figure, badgeImg, nameTxt, capTxt, countTxt, lookBtn },
    states: { selected: [highlightPlate(root)] },
  };
});

/** A squad that can be joined. */
class FamilyWarBattleItem extends BaseItemRenderer<ShownSquad, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    // The handler is bound to the row and not to a squad, so it reads `data` at the tap and does
    // nothing while the row has none.
    this.onTap(this.parts.lookBtn, () => {
      if (this.data) App.ui.popup(UIConst.FAMILY_WAR, FamilyWarTeamPop, null, this.data.mode, this.data.squad);
    });
  }

  protected override dataChanged({ mode, squad }: ShownSquad): void {
    const { figure, badgeImg, nameTxt, capTxt, countTxt } = this.parts;
    const members = mode.membersOf(squad);
    // The first member stands for the squad. An empty squad passes an empty object, so that the
    // call still has something to draw from.
    FigureUtils.updateAvatar(members[0] ?? {}, figure, HidePart.Mount);
    badgeImg.source = squadBadge(squad);
    nameTxt.text = Language.getString(`guild_squad_${squad}`);
    // `Number` makes each `cap` numeric, so that the values are added up and not joined as text.
    const power = sumOf(members, ({ cap }) => Number(cap));
    capTxt.text = Language.getString("guild_squad_power", StringUtil.formatNumber_2(power));
    countTxt.text = Language.getString("guild_squad_count", members.length);
  }
}

const popSkin = skin("FamilyWarBattlePop", () => {
  const squads = list({ renderer: FamilyWarBattleItem, gap: spacing.sm, requireSelection: true });
  const confirmBtn = primaryButton("7");
  const frameGroup = popGroup("familybattle03", squads, footer(confirmBtn));
  return { root: frameGroup, parts: { frameGroup, squads, confirmBtn } };
});

/** The choice of a squad. It stays until the server has let the player in, or the fight has begun meanwhile. */
export class FamilyWarBattlePop extends BasePopFrame<PartsOf<typeof popSkin>> {
  /** The squad that the player has asked for. */
  private wanted = 0;

  constructor() {
    super("FamilyWarBattlePop", popSkin);
  }

  override preData(mode: SquadMode): void {
    const { squads, confirmBtn } = this.parts;
    const show = () => {
      squads.items = SQUADS.map((squad) => ({ mode, squad }));
    };
    show();
    // Set once, outside `show`, so that a refresh does not itself move the choice back to the
    // first squad.
    squads.selectedIndex = 0;
    this.refreshOn(mode.events, () => {
      // Comes before the check for success: once joining is over the pop-up closes without the
      // tip, whatever squad the player is in.
      if (!mode.mayJoin()) {
        this.dispose();
        return;
      }
      show();
      // Events also come when others join, so only the player's own uid in the wanted squad counts
      // as success. Until the button is tapped `wanted` is 0, a number that no squad in `SQUADS`
      // has.
      if (!mode.membersOf(this.wanted).some(({ uid }) => uid === App.playerVo.uid)) return;
      showTip("familybattle12");
      this.dispose();
    });
    // The page behind is there for everybody.
    this.addGevent(GEvent.FAMILY_CLEARED, this.dispose);
    this.onTap(confirmBtn, () => {
      // Turns the index into a squad number: index 2 is squad 3. This holds only while `SQUADS`
      // counts up from 1 without gaps. The field is set before the request, so that an event
      // raised by `join` already finds it.
      this.wanted = squads.selectedIndex + 1;
      mode.join(this.wanted);
    });
  }
}
