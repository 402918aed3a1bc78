/*
 * Lists the score stages of a battle with their rewards, the progress towards each and a way to
 * claim them. `preData` hands over the mode, from which everything shown is read, and each score
 * event of that mode builds the list anew. The result of the battle or leaving the scene closes
 * the window.
 */
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import { caption } from "@/widgets/theme";
import type { BattleMode } from "../BattleMode";
import { stageState } from "../rules";

const scoreSkin = skin("MapLXWarScorePop", () => {
  const list = claimList({ height: 520 });
  const frameGroup = popGroup("lxw1", caption("lxw2", { textAlign: "center" }), list);
  return { root: frameGroup, parts: { frameGroup, list } };
});

/** What the player's score has earned in this battle. */
export class MapLXWarScorePop extends BasePopFrame<PartsOf<typeof scoreSkin>> {
  private mode: BattleMode | undefined;

  constructor() {
    super("MapLXWarScorePop", scoreSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.MAP_RESULT, GEvent.SCENE_LEAVE], this.dispose);
  }

  /**
   * The name of the score event comes from the mode, so this listener cannot be set in
   * `initEvent`. `mode` has to be stored before `updateView`, which does nothing without it.
   */
  override preData(mode: BattleMode): void {
    this.mode = mode;
    this.refreshOn([mode.scoreEvent], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { mode } = this;
    if (!mode) return;
    const { record } = mode;
    // Rewards are numbered from 1 and stages from 0: the first stage, index 0, previews the key
    // ending in `_1`, but is claimed as 0.
    this.parts.list.entries = mode.stages().map((score, index) => ({
      title: Language.getString("lxw3", score),
      rewards: previewGoods(`${mode.stagePreview}_${index + 1}`),
      progress: [record.score, score],
      state: stageState(record, mode.stages(), index),
      claim: () => mode.claimStage(index),
    }));
  }
}
