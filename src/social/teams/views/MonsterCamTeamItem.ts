/*
 * Draws one row of the list of open teams and sends the request to join. The same limit,
 * `MOST_MEMBERS`, decides the colour of the count and whether a tap on the button has an effect.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { column, escapeMarkup, type PartsOf, skin } from "@/engine";
import { headView } from "@/widgets/names/BaseHeadView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, rowPlate, smallPrimaryButton, spacing } from "@/widgets/theme";
import { MOST_MEMBERS, type OpenTeam, TeamOp } from "../protocol";
import { TeamMsgProxy } from "../TeamMsgProxy";

const teamItemSkin = skin("MonsterCamTeamItem", () => {
  const head = headView({ size: 60 });
  const nameTxt = bodyText({ bold: true });
  const countTxt = caption();
  const joinBtn = smallPrimaryButton("pboss18");
  const root = rowPlate(head, column({ flex: 1, gap: spacing.xs }, nameTxt, countTxt), joinBtn);
  return { root, parts: { head, nameTxt, countTxt, joinBtn } };
});

/** An open team on the present map. */
export class MonsterCamTeamItem extends BaseItemRenderer<OpenTeam, PartsOf<typeof teamItemSkin>> {
  constructor() {
    super(teamItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.joinBtn, this.__joinBtnHandler);
  }

  /**
   * The defaults stand in for fields that the server left out; they apply to undefined, not to
   * null.
   */
  protected override dataChanged({ name, head = 0, hfrm = 1, sex = 1, svip = 0, count = 0 }: OpenTeam): void {
    const { nameTxt, countTxt } = this.parts;
    this.parts.head.player = { sex, hfrm, head, svip };
    // The name goes into rich text, so its markup has to be escaped or it could alter the line.
    nameTxt.richText = Language.getString("campaign41", escapeMarkup(name));
    countTxt.richText = Language.getString(
      "campaign55",
      count >= MOST_MEMBERS ? Color.D : Color.C,
      count,
      MOST_MEMBERS,
    );
  }

  private __joinBtnHandler(): void {
    // A full team keeps its button, but the tap ends here: with 2 of 3 members the request goes
    // out, with 3 of 3 it does not.
    if (!this.data || this.data.count >= MOST_MEMBERS) return;
    // The team's id travels in the place of the members, and the player's place stays null.
    TeamMsgProxy.monsterTeamSend(TeamOp.Join, App.scene.mapId, null, this.data.tid);
  }
}
