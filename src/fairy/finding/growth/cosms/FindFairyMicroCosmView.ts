/*
 * Shows the turning ring with the total power and the time of the output, and follows the player's
 * finger. In this view choose alone sets the stop state, so that App.ff.notPlaySel, the box and
 * the speed of the ring agree. A touch passes from hold to the TouchFollower, whose moves arrive
 * in follow; once it counts as a drag, it turns the ring and leaves it stopped. The output and
 * power are shown anew at the start, on the microcosm event and on the heartbeat.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import type { XY } from "@/core/utils/GMath";
import {
  column,
  DRAG_THRESHOLD,
  group,
  type PartsOf,
  type PointerTouch,
  row,
  skin,
  spacer,
  TouchFollower,
} from "@/engine";
import { fightView } from "@/widgets/numbers/FightView";
import { checkBox, hint, page, panel, secondaryButton, smallButton, spacing } from "@/widgets/theme";
import { ensureGained } from "../../frame/ensureGained";
import { Fairy } from "../../protocol";
import { growthChecks } from "../redPoints";
import { accruedSeconds, outputLimits } from "../rules/idleOutput";
import { FindFairyMicroCosmItem, FindFairyMicroCosmItem2 } from "./balls";
import { CosmRing } from "./CosmRing";
import { FindFairyMicroCosmAttrPop } from "./FindFairyMicroCosmAttrPop";
import { FindFairyMicroCosmOrdPop } from "./FindFairyMicroCosmOrdPop";
import { dragTurn, RESUMED_SPEED, RING, TURN_SPEED } from "./ring";

const RING_SHOWN = 0.94;

const cosmSkin = skin("FindFairyMicroCosmView", () => {
  const power = fightView();
  const attrBtn = smallButton("advance_attrs");
  // The group takes touches on its empty ground too, so a drag may begin between the balls.
  const ringGroup = group({ flex: 1, touchThrough: false });
  const stopBox = checkBox("ff_47");
  const outputBtn = secondaryButton();
  return {
    root: page(
      { gap: spacing.md },
      row({ height: 44 }, power, spacer(), attrBtn),
      ringGroup,
      row({ justify: "center" }, stopBox),
      panel(column({ gap: spacing.md, align: "center" }, hint("ff_46", { textAlign: "center" }), outputBtn)),
    ),
    parts: { power, attrBtn, ringGroup, stopBox, outputBtn },
  };
});

/** Six small microcosms round a big one. The ring turns by itself, and follows the finger. */
export class FindFairyMicroCosmView extends BaseUI<PartsOf<typeof cosmSkin>> {
  private readonly ring = new CosmRing(() => new FindFairyMicroCosmItem(), new FindFairyMicroCosmItem2());
  private readonly finger = new TouchFollower(this, { move: (touch) => this.follow(touch) });
  /**
   * Stays false until the finger has gone far enough; up to then the touch may still be a tap on a
   * ball.
   */
  private isDragging = false;
  /** Where the ring was last held. */
  private held: XY = { x: 0, y: 0 };

  constructor() {
    super("FindFairyMicroCosmView", cosmSkin);
  }

  protected override initView(): void {
    const place = { horizontalCenter: 0, verticalCenter: 0, scaleX: RING_SHOWN, scaleY: RING_SHOWN };
    this.parts.ringGroup.addChild(this.ring.set(place));
    this.ring.fill();
  }

  protected override initEvent(): void {
    const { attrBtn, outputBtn, stopBox, ringGroup } = this.parts;
    this.onTap(attrBtn, () => {
      App.sound.playEff(SoundIds.click_3);
      App.ui.popup(UIConst.FIND_FAIRY_PRI, FindFairyMicroCosmAttrPop, null);
    });
    this.onTap(outputBtn, () => {
      // The output popup opens only if ensureGained agrees; the list of attributes needs no such
      // leave.
      if (ensureGained(Fairy.MicroCosms)) App.ui.popup(UIConst.FIND_FAIRY_PRI, FindFairyMicroCosmOrdPop, null);
    });
    bindRedPoint(outputBtn, growthChecks.checkMicroCosmTimeRp, [GEvent.FIND_FAIRY_MICRO_COSM, QVEvent.HEARTBEAT]);
    // Clearing the box sets the ring going at RESUMED_SPEED, a little faster than the TURN_SPEED
    // with which the page opens.
    this.addEnginEvent(stopBox, "change", () => this.choose(stopBox.selected, RESUMED_SPEED));
    this.addEnginEvent(ringGroup, "touchBegin", this.hold);
    this.refreshOn([GEvent.FIND_FAIRY_MICRO_COSM, QVEvent.HEARTBEAT], this.showOutput);
  }

  protected override initData(): void {
    // The choice is kept in App.ff and not in this view, so a page opened again starts as the
    // player left it.
    this.choose(App.ff.notPlaySel, TURN_SPEED);
    this.showOutput();
  }

  /** Stops the ring, or lets it turn. The choice outlives the page. */
  private choose(isStopped: boolean, speed: number): void {
    App.ff.notPlaySel = isStopped;
    this.parts.stopBox.selected = isStopped;
    this.ring.speed = isStopped ? 0 : speed;
  }

  private hold(touch: PointerTouch): void {
    // A second finger is ignored while the first is followed. Otherwise held would jump to the new
    // point, and the next move of the first finger would turn the ring by the gap between them.
    if (this.finger.active) return;
    this.held = { x: touch.stageX, y: touch.stageY };
    this.isDragging = false;
    this.finger.follow(touch);
  }

  private follow({ stageX: x, stageY: y, touchId }: PointerTouch): void {
    const { held } = this;
    // The threshold counts only until the drag begins; after that even the smallest move turns the
    // ring. As held has not moved before then, the first turn covers the whole way from where the
    // touch began.
    if (!this.isDragging && Math.hypot(x - held.x, y - held.y) < DRAG_THRESHOLD) return;
    this.isDragging = true;
    // The ball under the finger is not meant.
    this.stage?.touches.cancel(touchId);
    // The touches are in stage coordinates, so the middle of the ring is brought into them as
    // well, with its place and scale taken into account.
    const middle = this.ring.localToGlobal(RING.centre, RING.centre);
    this.ring.turn(dragTurn(held, { x, y }, middle));
    // The next move is measured from here. The ring adds each turn to its angle, so measuring from
    // the start of the drag would count the same way again and again.
    this.held = { x, y };
    // A drag counts as the choice to stop: the box is ticked, and the ring stays still until the
    // player clears it.
    this.choose(true, 0);
  }

  private showOutput(): void {
    const start = App.ff.getMicroCosmTime();
    const seconds = accruedSeconds(start, App.clock.serverSecond);
    // A time shows only if the output has begun and its upper limit is above 0; otherwise a fixed
    // text takes its place.
    const grows = start > 0 && outputLimits().most > 0;
    const shown = grows ? DateUtil.formatDateBySec5_3(seconds) : Language.getString("public030");
    this.parts.outputBtn.label = Language.getString("ff_39", shown);
    // The power is reckoned anew here too, and so also on each heartbeat.
    this.parts.power.update(App.ff.getMicroCosmTotalCap());
  }
}
