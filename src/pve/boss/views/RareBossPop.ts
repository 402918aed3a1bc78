/*
 * Offers a rare boss for a limited number of heartbeats. `preData` stores the boss and fills in
 * its name and model, `initData` starts the count, and each heartbeat lowers it until the window
 * disposes of itself. Taking the challenge sends the boss out as the selected one and closes the
 * window, as does leaving the scene.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, type DisplayObject, group, type PartsOf, skin } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { popGroup } from "@/widgets/frame/PopGroup";
import { caption, figure, glow, pedestal, primaryButton } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import type { RareBoss } from "../bossList";

const OFFER_SECONDS = 10;

const rareBossSkin = skin("RareBossPop", () => {
  // Has no size of its own, so the model's origin lands on this point, centred and 40 above the
  // bottom, whatever the model's extent.
  const modelGroup = group({ horizontalCenter: 0, bottom: 40, width: 0, height: 0 });
  const scene = group(
    { height: 300 },
    glow({ ...CENTER, width: 300, height: 300 }),
    pedestal({ horizontalCenter: 0, bottom: 0 }),
    modelGroup,
  );
  const nameTxt = figure({ textAlign: "center" });
  const challengeBtn = primaryButton("103");
  const timeTxt = caption({ textAlign: "center" });
  const frameGroup = popGroup("boss_rare_title", scene, nameTxt, challengeBtn, timeTxt);
  return { root: frameGroup, parts: { frameGroup, modelGroup, nameTxt, challengeBtn, timeTxt } };
});

function createModel({ model, restype }: RareBoss): DisplayObject {
  // A `restype` other than 0 marks a model drawn from bones; without one, `model` is handed to a
  // figure view as a part.
  if (restype) return new BonesDisplay(IconManager.getBonesFigure(model));
  const view = new FigureView();
  view.updatePart(model);
  return view;
}

/** A rare boss has come out: a few seconds to take up the challenge. */
export class RareBossPop extends BasePopFrame<PartsOf<typeof rareBossSkin>> {
  private boss: RareBoss | undefined;
  private _leftTime = OFFER_SECONDS;

  constructor() {
    super("RareBossPop", rareBossSkin);
  }

  override preData(boss: RareBoss): void {
    this.boss = boss;
    this.parts.nameTxt.text = boss.name ?? "";
    // Adds a model without removing an earlier one, so this is meant to run once for each window.
    this.parts.modelGroup.addChild(createModel(boss));
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
    // Counts beats rather than comparing clock times. From 10, nine beats bring the text down to 1
    // and the tenth closes the window.
    this.addGevent(QVEvent.HEARTBEAT, () => this.countTo(this._leftTime - 1));
    this.onTap(this.parts.challengeBtn, () => {
      // The boss is sent before the window is disposed of, while its data is certain to be there.
      if (this.boss) DispatcherManager.dispatch(GEvent.BOSS_SELECTED, this.boss);
      this.dispose();
    });
  }

  protected override initData(): void {
    this.countTo(OFFER_SECONDS);
  }

  private countTo(seconds: number): void {
    this._leftTime = seconds;
    // Zero is never written out: reaching it disposes of the window instead.
    if (seconds > 0) this.parts.timeTxt.text = Language.getString("boss_rare_closes", seconds);
    else this.dispose();
  }
}
