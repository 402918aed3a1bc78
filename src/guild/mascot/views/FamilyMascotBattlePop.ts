/*
 * Shows the battle stage in a window, with the number of fights left and the button that asks for
 * one. A tap only sends the request; the battle comes back as an event and goes to the layer,
 * which queues it if one is already playing. When the layer reports an end, the own mascot takes
 * its place again and the result opens as a popup. Updates of the activity refresh the count and
 * the waiting mascot.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { COVER, group, image, type PartsOf, Rectangle, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { bodyText, colors, cssColor, footer, hint, primaryButton } from "@/widgets/theme";
import { MapOutcome } from "@/world/map/protocol";
import { BATTLE_STAGE } from "../battlePoints";
import { FamilyMascotMsgProxy } from "../FamilyMascotMsgProxy";
import type { MascotBattle } from "../protocol";
import { mascotModel } from "../rules";
import { mascotBattleLayer } from "./FamilyMascotBattleLayer";

const NO_SCENE = 0;
/** The stage is wider than the window's page. */
const WIDTH = 432;
/**
 * One factor for both directions keeps the stage's proportions, and the height follows from it.
 */
const SCALE = WIDTH / BATTLE_STAGE.width;
const HEIGHT = SCALE * BATTLE_STAGE.height;

const battlePopSkin = skin("FamilyMascotBattlePop", () => {
  const battleLayer = mascotBattleLayer({ horizontalCenter: 0, top: 0, scaleX: SCALE, scaleY: SCALE });
  const ground = image({ ...COVER, source: sceneryName("mascot_battle") });
  const countTxt = bodyText({ textAlign: "center" });
  const fightBtn = primaryButton("fm_fight");
  // The mask cuts off whatever reaches beyond the scaled stage, such as mascots on their way in.
  const frameGroup = popGroup(
    "fm_battle",
    group({ height: HEIGHT, mask: new Rectangle(0, 0, WIDTH, HEIGHT) }, ground, battleLayer),
    countTxt,
    hint("fm_battle_hint", { textAlign: "center" }),
    footer(fightBtn),
  );
  return { root: frameGroup, parts: { frameGroup, battleLayer, countTxt, fightBtn } };
});

/** Where the guild's mascot meets those of other guilds. */
export class FamilyMascotBattlePop extends BasePopFrame<PartsOf<typeof battlePopSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("FamilyMascotBattlePop", battlePopSkin);
  }

  /** Whoever closes the window during a battle sees at once how it ends; of several, what they bring together. */
  override dispose(): void {
    // Taken before the window is torn down, as the layer belongs to its parts. Battles that have
    // already ended are not among them.
    const battles = this.parts.battleLayer.takeUnfinished();
    const last = battles.at(-1);
    super.dispose();
    // The last battle decides the look: a win with two awards, then a loss with one, opens as a
    // loss with three awards.
    if (last) showResult({ ...last, awards: battles.flatMap(({ awards }) => awards) });
  }

  protected override initData(): void {
    const { battleLayer, fightBtn } = this.parts;
    battleLayer.ended = (battle) => {
      this.showOwn();
      showResult(battle);
    };
    this.onTap(fightBtn, this.fight);
    this.addGevent(GEvent.FAMILY_MASCOT_BATTLE, (battle) => battleLayer.setBattleData(battle));
    // The page behind is there for everybody.
    this.addGevent(GEvent.FAMILY_CLEARED, this.dispose);
    this.refreshOn([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.updateView);
    this.updateView();
  }

  private get fightsLeft(): number {
    // Without a battle activity there are no fights, so a tap ends in the tip.
    return App.fm.getBattleVo?.p2 ?? 0;
  }

  private updateView(): void {
    const { countTxt, fightBtn } = this.parts;
    const color = cssColor(this.fightsLeft > 0 ? colors.gain : colors.warning);
    countTxt.richText = Language.getString("fm_14", color, this.fightsLeft, App.fm.getBattleVo?.p1 ?? 0);
    showRedPoint(fightBtn, this.fightsLeft > 0);
    // The mascot may have grown since. During a battle the layer ignores this call.
    this.showOwn();
  }

  private showOwn(): void {
    const { step, grade } = App.fm.growth;
    // The first entry is the experience that the grade needs, which is of no use here.
    const [, hp] = App.fm.getMascotAttrByGrade(grade, step);
    this.parts.battleLayer.showOwn({ avatar: mascotModel(step), hp, grade });
  }

  private fight(): void {
    // The count is checked first, so that a tap without fights does not reach the guard.
    if (this.fightsLeft <= 0) showTip("fm_no_fights");
    else if (this.guard.accept()) FamilyMascotMsgProxy.fight();
  }
}

function showResult({ isWon, awards, battleFamilyName: oppo_name }: MascotBattle): void {
  const r = isWon ? MapOutcome.Win : MapOutcome.Loss;
  const frame = isWon ? "FamilyMascotBattleWinFrame" : "FamilyMascotBattleLoseFrame";
  void App.ui.showPopup(frame, { stype: NO_SCENE, r, awards, oppo_name });
}
