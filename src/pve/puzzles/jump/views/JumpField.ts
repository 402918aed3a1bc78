/*
 * Plays one jump at a time: a press charges a length, letting go sends the figure along the line
 * to the next cloud, and the length decides the landing. The owner calls reset first, which ends
 * in awaitPress and opens the field to a press. Then charge, jump and checkResult follow, and
 * onEnd tells the owner the outcome. The field takes no further press until the owner answers with
 * advance or reset. The press object carries the length from the charge through the flight to the
 * check.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { SoundIds } from "@/core/sound/SoundIds";
import { Container, Ease, Group, Shape, Tween } from "@/engine";
import { builder } from "@/widgets/builder";
import { colors, progressBar } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { FigureBattleView } from "@/world/avatar/figures/FigureBattleView";
import { cloudPicture } from "../cloudImg";
import { chargeMs, hasLanded, isTaught, JUMP_MS, type Leap, LONGEST_JUMP, leapTo, SHIFT_MS, TAN_ANGLE } from "../rules";
import { JumpGameCloud } from "./JumpGameCloud";

/** Where the player stands before a jump to the right, and to the left. */
const ORIGIN = { right: 120, left: 380, y: 380 } as const;
const APPEAR_MS = 200;
const ARC = 90;
const FALL = { by: 320, ms: 350 } as const;
/** How flat a press makes the figure. */
const PRESSED = 0.7;
/**
 * With the longest jump as its maximum, the bar takes the jump length itself as its value.
 */
const BAR = { width: 90, x: -45, y: -156, maximum: LONGEST_JUMP, visible: false, labelFunction: () => "" } as const;
const MARK = { width: 4, height: 30 } as const;

/**
 * Jumps to the right start at the left side and the other way round, which leaves room for the
 * next cloud. At the greatest distance of 258 it lies at 120 + 258 = 378 or at 380 - 258 = 122.
 */
const originOf = ({ direction }: Leap) => (direction > 0 ? ORIGIN.right : ORIGIN.left);

/** Two clouds, and the player on the nearer one. The longer the press, the farther the jump. */
export class JumpField extends Group {
  override touchThrough = false;
  /** Told how each jump has ended. */
  onEnd: ((landed: boolean) => void) | undefined;

  private readonly sky = this.addChild(new Container().set({ includeInLayout: false }));
  /**
   * Figure, bar and mark share this container and so move together, while the squash of a press
   * scales the figure alone.
   */
  private readonly hero = new Container();
  private readonly figure = this.hero.addChild(new FigureBattleView());
  private readonly chargeBar = this.hero.addChild(progressBar(BAR));
  /** Where the charge reaches the next cloud. */
  private readonly markShape = this.hero.addChild(
    new Shape()
      .rect(0, 0, MARK.width, MARK.height)
      .fill(colors.textGold)
      .set({ y: BAR.y - 4, visible: false }),
  );
  private readonly press = { jumpDistance: 0 };
  private standing: JumpGameCloud | undefined;
  private next: JumpGameCloud | undefined;
  private leap: Leap = { direction: 1, distance: 0 };
  private layer = 0;
  /** A press counts. */
  private isReady = false;
  private isCharging = false;

  constructor() {
    super();
    FigureUtils.updateAvatar({ ...App.player.model, sex: App.playerVo.sex }, this.figure, HidePart.Mount);
    this.on("touchBegin", this.charge, this);
    // Whichever way a touch ends, the jump starts. A second end event does nothing, because jump
    // has already cleared isCharging.
    for (const end of ["tap", "releaseOutside", "touchCancel"] as const) this.on(end, this.jump, this);
    this.own(() => Tween.removeTweens(this.press));
  }

  /** Sets the clouds out afresh. */
  reset(randomId: number, layer: number): void {
    this.standing?.dispose();
    this.next?.dispose();
    this.layer = layer;
    this.leap = leapTo(randomId, layer);
    this.standing = this.sky.addChild(new JumpGameCloud(cloudPicture(layer)));
    this.standing.set({ x: originOf(this.leap), y: ORIGIN.y });
    this.sky.addChild(this.hero);
    this.awaitPress();
  }

  /** Brings the cloud that was reached to where the next jump starts. */
  advance(randomId: number, layer: number): void {
    const { standing: left, next: reached, hero } = this;
    // There is nothing to shift before the first reset has set out both clouds.
    if (!left || !reached) return;
    this.layer = layer;
    this.leap = leapTo(randomId, layer);
    // The target depends on the new leap, so that is worked out first. A cloud reached at x 295
    // moves by +85 when the next jump goes left, since that starts at 380. Both clouds and the
    // hero get the same shift and keep their places relative to each other.
    const shift = { x: originOf(this.leap) - reached.x, y: ORIGIN.y - reached.y };
    for (const moved of [left, reached, hero]) {
      Tween.get<Container>(moved).to({ x: moved.x + shift.x, y: moved.y + shift.y }, SHIFT_MS, Ease.sineOut);
    }
    Tween.get<Container>(left)
      .to({ alpha: 0 }, SHIFT_MS)
      .call(() => {
        left.dispose();
        // The reached cloud has to become the standing one before awaitPress, which measures from
        // it and replaces next.
        this.standing = reached;
        this.awaitPress();
      });
  }

  private awaitPress(): void {
    const { direction, distance } = this.leap;
    // For randomId 50 on layer 0 the leap is 175 to the right. From 120, 380 the next cloud then
    // lies at x 295 and y 380 - 97.3 = 282.7.
    const { x = 0, y = 0 } = this.standing ?? {};
    this.next = this.sky.addChildAt(new JumpGameCloud(cloudPicture(this.layer + 1)), 0);
    this.next.set({ x: x + direction * distance, y: y - distance * TAN_ANGLE, alpha: 0 });
    Tween.get<Container>(this.next).to({ alpha: 1 }, APPEAR_MS);
    // A fall or shift still running on the hero would overwrite the place and alpha set below. The
    // hero goes to the cloud's own origin, so an inexact landing doesn't carry over into the next
    // jump.
    Tween.removeTweens(this.hero);
    this.hero.set({ x, y, alpha: 1 });
    this.figure.direction8 = direction > 0 ? AvatarConsts.R_T : AvatarConsts.L_T;
    this.figure.setAction(AvatarConsts.ACTION_STAND);
    this.isReady = true;
  }

  private charge(): void {
    if (!this.isReady || this.isCharging) return;
    const { press, chargeBar, markShape, figure, leap, layer } = this;
    const onChange = () => {
      chargeBar.value = press.jumpDistance;
      // Half a charge gives 0.85 of the full height, a whole one 0.7.
      figure.scaleY = 1 - (1 - PRESSED) * (press.jumpDistance / LONGEST_JUMP);
    };
    this.isCharging = true;
    press.jumpDistance = 0;
    chargeBar.set({ value: 0, visible: true });
    // The mark is centred on the bar value that equals the leap: for 175 of 340 it lies 46.3 along
    // the bar, less half its own width.
    markShape.set({
      x: BAR.x + (BAR.width * leap.distance) / LONGEST_JUMP - MARK.width / 2,
      visible: isTaught(layer),
    });
    Tween.get(press, { onChange }).to({ jumpDistance: LONGEST_JUMP }, chargeMs(layer));
    App.sound.playEff(SoundIds.jump_down);
  }

  private jump(): void {
    if (!this.isCharging) return;
    const { press, hero, figure, leap } = this;
    const { x, y } = hero;
    const flight = { factor: 0 };
    const onChange = () => {
      hero.x = x + leap.direction * press.jumpDistance * flight.factor;
      // The rise along the slope and the arc add up. The arc lifts by 90 halfway and by nothing at
      // the end, so the hero comes down on the line to the cloud.
      hero.y = y - press.jumpDistance * TAN_ANGLE * flight.factor - ARC * Math.sin(Math.PI * flight.factor);
    };
    this.isReady = this.isCharging = false;
    // Stopping the charge freezes jumpDistance, which the flight and checkResult both read.
    Tween.removeTweens(press);
    App.sound.stopEff(SoundIds.jump_down);
    this.chargeBar.visible = this.markShape.visible = false;
    figure.scaleY = 1;
    figure.setAction(AvatarConsts.ACTION_JUMP);
    const jump = Tween.get(flight, { onChange }).to({ factor: 1 }, JUMP_MS);
    jump.call(() => this.checkResult());
    this.own(() => jump.stop());
  }

  private checkResult(): void {
    const { hero, press, leap, figure } = this;
    // The slope stretches a horizontal error by about 1.144, so up to 52.4 either way still lands.
    // A leap of 175 accepts lengths from about 122.6 to 227.4.
    const landed = hasLanded(press.jumpDistance, leap.distance);
    if (landed) {
      figure.setAction(AvatarConsts.ACTION_STAND);
      App.sound.playEff(SoundIds.get_item_1);
      this.onEnd?.(true);
    } else {
      showTip(press.jumpDistance < leap.distance ? "jumpgame_12" : "jumpgame_13");
      // A miss is told after the fall has ended, since the owner's reset would put the hero back
      // at once.
      Tween.get<Container>(hero)
        .to({ y: hero.y + FALL.by, alpha: 0 }, FALL.ms, Ease.quadIn)
        .call(() => this.onEnd?.(false));
    }
  }
}

export const jumpField = builder(JumpField);
