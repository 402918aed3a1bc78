/*
 * Runs the role screen, where a player picks a sex and a name and then enters by tapping, by
 * submitting the name or by letting the countdown end. All three ways meet in enter, which checks
 * the name and the agreement, sends the creation request, and then hands the credentials to the
 * manager or shows why it was refused. The name last offered is remembered, so that a typed one
 * can be told apart and kept. While a request is under way, enterGameing holds back a second
 * request, a new name, the countdown and the way back.
 */
import { LoadingConst } from "@/core/host/LoadingConst";
import { NameFault, roleNameFault } from "@/core/player/roleName";
import { Language } from "@/core/text/Language";
import { Sex } from "@/core/utils/StringConst";
import type { PartsOf } from "@/engine";
import { colors } from "@/widgets/theme";
import { LoadingBaseUI } from "../kit/LoadingBaseUI";
import { loginArt } from "../kit/loginArt";
import { loginSounds } from "../kit/loginSounds";
import { LoadingManager, type WaitingScreen } from "../LoadingManager";
import { BackMode, LoginBackView } from "../LoginBackView";
import { type Credentials, isAdmitted, LoginCode, type ServerEntry } from "../service/protocol";
import { LoginPoint, reportPoint } from "../service/reports";
import { createRole } from "./createRole";
import { selectRoleSkin } from "./SelectRoleFrame.skin";
import { SkipCreateRole } from "./SkipCreateRole";

/** The message that states the rule for names; every other one is a complaint. */
const NAME_RULE = 1000;
/**
 * Shown in place of the refusal when an offered name was turned down and another has taken its
 * place.
 */
const NAME_REPLACED = 1005;
/**
 * Only these codes put the blame on the name. Any other, such as CreationFailed, leaves an offered
 * name in the field.
 */
const NAME_REFUSALS: readonly number[] = [...Object.values(NameFault), LoginCode.NameTaken, LoginCode.NameForbidden];

/** Role creation: a sex and a name. */
export class SelectRoleFrame extends LoadingBaseUI<PartsOf<typeof selectRoleSkin>> {
  private readonly manager = LoadingManager.instance;
  private readonly countDown = new SkipCreateRole(
    (secondsLeft) => this.showTimeLeft(secondsLeft),
    () => void this.enter(),
  );
  private sex: number = Sex.BOY;
  /**
   * Set once the manager's name has had its turn, so that every later offer is drawn by sex.
   */
  private initName = false;
  /** The name last put forward. Any other was typed, and stays when the player changes the sex. */
  private offeredName = "";
  private enterGameing = false;

  constructor(
    private readonly server: ServerEntry,
    private readonly waiting?: WaitingScreen,
  ) {
    super(selectRoleSkin);
    this.own(() => this.countDown.stop());
  }

  protected override initView(): void {
    LoginBackView.instance.show(BackMode.Sky);
    // Without a waiting screen there is nothing to go back to.
    this.parts.backBtn.visible = this.waiting !== undefined;
    this.__roleChangeHandler(Sex.BOY);
  }

  protected override initEvent(): void {
    const { backBtn, manBtn, womanBtn, randomBtn, enterGameBtn, nickNameTxt, agreementView } = this.parts;
    for (const button of [manBtn, womanBtn, randomBtn]) button.on("tap", loginSounds.playSecondClick);
    manBtn.on("tap", () => this.__roleChangeHandler(Sex.BOY));
    womanBtn.on("tap", () => this.__roleChangeHandler(Sex.GIRL));
    randomBtn.on("tap", this.__randomNameNickHandler, this);
    enterGameBtn.on("tap", this.__enterGameHandler, this);
    backBtn.on("tap", this.goBack, this);
    nickNameTxt.on("submit", this.__enterGameHandler, this);
    nickNameTxt.on("focusIn", () => this.countDown.stop());
    nickNameTxt.on("focusOut", this.resetCountDown, this);
    agreementView.parts.agreeBox.on("change", this.resetCountDown, this);
  }

  private __roleChangeHandler(sex: number): void {
    const { manRole, womanRole, manBtn, womanBtn } = this.parts;
    const isMan = sex === Sex.BOY;
    this.sex = sex;
    manRole.fade(isMan);
    womanRole.fade(!isMan);
    manBtn.icon = loginArt(isMan ? "select_role_man_2" : "select_role_man_1");
    womanBtn.icon = loginArt(isMan ? "select_role_wuman_1" : "select_role_wuman_2");
    const name = this.parts.nickNameTxt.text.trim();
    // An empty field or an untouched offer gets a name to suit the new sex; a typed name stays. If
    // "Ann" was offered and is still there, a tap on the other sex replaces it, but "Bob" typed
    // over it is kept and only the countdown starts afresh.
    if (!name || name === this.offeredName) this.__randomNameNickHandler();
    else this.resetCountDown();
    this.updateMsg(NAME_RULE);
  }

  private __randomNameNickHandler(): void {
    if (this.enterGameing) return;
    const knownName = this.initName ? "" : this.manager.name;
    this.initName = true;
    this.offeredName = knownName || this.manager.getNickNameBySex(this.sex);
    this.parts.nickNameTxt.text = this.offeredName;
    this.updateMsg(NAME_RULE);
    this.resetCountDown();
  }

  private __enterGameHandler(): void {
    reportPoint(LoginPoint.CreateTapped);
    void this.enter();
  }

  private async enter(): Promise<void> {
    if (this.enterGameing) return;
    const name = this.parts.nickNameTxt.text.trim();
    const fault = roleNameFault(name);
    if (fault) return this.refuse(fault);
    if (!this.parts.agreementView.check()) return this.resetCountDown();

    // createRole never rejects, so this flag is followed either by admission, which closes the
    // screen, or by refuse, which lifts it.
    this.enterGameing = true;
    this.countDown.stop();
    const answer = await createRole(this.server, this.sex, name);
    if (isAdmitted(answer)) this.__onCompleteHandler(answer);
    else this.refuse(answer.c);
  }

  private __onCompleteHandler(credentials: Credentials): void {
    // Set before enterGame, so that it already holds when the game is entered.
    this.manager.isNew = true;
    this.manager.enterGame(credentials);
    if (credentials.reportdata) {
      vyrPlatSdk.gameReport(LoadingConst.REGISTER_REPORT, credentials.reportdata);
      vyrPlatSdk.gameReport(LoadingConst.CREATE_REPORT, credentials.reportdata);
    }
    // The server screen was kept for the way back, which is no longer needed.
    this.waiting?.dispose();
    this.dispose();
  }

  /** A name that was only put forward is not the player's mistake, and makes way for another. */
  private refuse(code: number): void {
    // This has to come first, because __randomNameNickHandler and resetCountDown return at once
    // while the flag is set.
    this.enterGameing = false;
    const isOffered = this.parts.nickNameTxt.text.trim() === this.offeredName;
    const replaced = isOffered && NAME_REFUSALS.includes(code);
    if (replaced) this.__randomNameNickHandler();
    // This follows the drawing of a new name, which puts the rule for names back into the message
    // line and would hide the complaint.
    this.updateMsg(replaced ? NAME_REPLACED : code);
    this.resetCountDown();
  }

  private goBack(): void {
    if (this.enterGameing) return;
    LoginBackView.instance.show(BackMode.Title);
    this.waiting?.updateState(false);
    this.dispose();
  }

  private updateMsg(code: number): void {
    const textColor = code === NAME_RULE ? colors.textSoft : colors.redLight;
    this.parts.msgTxt.set({ text: this.manager.getMsgPrompt(code), textColor });
  }

  /** It rests while a name is typed, and never promises to enter without the player's consent. */
  private resetCountDown(): void {
    // Leaving the name field during a request must not start the countdown again.
    if (this.enterGameing || this.disposed) return;
    const { nickNameTxt, agreementView } = this.parts;
    if (agreementView.accepted && !nickNameTxt.focused) this.countDown.resetCountDown();
    else this.countDown.stop();
  }

  private showTimeLeft(seconds?: number): void {
    // Stopping the countdown reports here too, even when the screen is already disposed and its
    // text must be left alone.
    if (this.disposed) return;
    this.parts.timeTxt.text = seconds === undefined ? "" : Language.getString("loginAutoEnter", seconds);
  }
}
