/*
 * Shows a message and reports how it was answered. The private constructor makes `show` the one
 * way in, and the static field holds the box on display, so there is at most one. Text and buttons
 * are set by the hooks when the box is first shown, and every tap ends in `answer`.
 */
import type { PartsOf } from "@/engine";
import { loadingAlertSkin } from "./LoadingAlert.skin";
import { LoadingBaseUI } from "./LoadingBaseUI";

type OnClose = (confirmed: boolean) => void;

/** The login part's message box. A new message takes the place of the one that shows. */
export class LoadingAlert extends LoadingBaseUI<PartsOf<typeof loadingAlertSkin>> {
  /**
   * Bit flags: `YES | NO` is 3 and shows both buttons, while the default 1 hides the cancel
   * button.
   */
  static readonly YES = 1;
  static readonly NO = 2;

  private static current: LoadingAlert | undefined;

  static show(message: string, onClose?: OnClose, buttons: number = LoadingAlert.YES): void {
    LoadingAlert.hide();
    LoadingAlert.current = new LoadingAlert(message, buttons, onClose);
    LoadingAlert.current.show();
  }

  /** Takes the box away unanswered. */
  static hide(): void {
    LoadingAlert.current?.dispose();
    LoadingAlert.current = undefined;
  }

  private constructor(
    private readonly message: string,
    private readonly buttons: number,
    private readonly onClose?: OnClose,
  ) {
    super(loadingAlertSkin);
  }

  protected override initView(): void {
    const { contextLab, yesBtn, noBtn } = this.parts;
    contextLab.text = this.message;
    yesBtn.visible = (this.buttons & LoadingAlert.YES) !== 0;
    noBtn.visible = (this.buttons & LoadingAlert.NO) !== 0;
  }

  protected override initEvent(): void {
    const { yesBtn, noBtn, closeBtn } = this.parts;
    yesBtn.on("tap", () => this.answer(true));
    for (const button of [noBtn, closeBtn]) button.on("tap", () => this.answer(false));
  }

  private answer(confirmed: boolean): void {
    // The box goes first, because the callback may open another one, which a later `hide` would
    // take away.
    LoadingAlert.hide();
    this.onClose?.(confirmed);
  }
}
