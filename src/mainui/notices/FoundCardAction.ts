import { starGradeSlot } from "@/core/config/UpgradeTempCate";
import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { ShowAvatarAction } from "@/core/ui/actions/ShowAvatarAction";
import { isAtLeisure } from "@/core/ui/actions/UnaskedPopupAction";

/** Presents a card that loot has brought, once it covers nothing that the player is doing. */
export class FoundCardAction extends ShowAvatarAction {
  override readonly actionType = ActionType.OnMainScreen;
  private readonly starWhenFound = this.star;

  private get star(): number {
    const [masterType, sonType] = this.paramData;
    return starGradeSlot.get()?.(masterType, sonType) ?? 0;
  }

  override beforeCheck(): boolean {
    return isAtLeisure();
  }

  /** A player who has activated the card meanwhile has seen it. */
  protected override execute(): void {
    if (this.star > this.starWhenFound) this.overAction();
    else super.execute();
  }
}
