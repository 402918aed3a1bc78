import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { Layer } from "@/core/ui/layers/Layer";
import { Button, image, skin } from "@/engine";
import { goldPill, heading } from "@/widgets/theme";

/** Low enough to end beneath the chat strip, which stays during a fight. */
const HEIGHT = 42;

const exitButtonSkin = skin("ExitButtom_1", () => ({
  root: goldPill({ height: HEIGHT, padding: [0, 16] }, image("main_json.map_exit_png"), heading("map_exit")),
  parts: {},
}));

/** The player's way out of a fight: a button, and the question whether to leave. */
export class FightExit {
  private button: Button | undefined;
  private withdrawQuestion: (() => void) | undefined;

  /** Shows the button. One that is there already stays as it is. */
  open(onTap: () => void): void {
    if (this.button) return;
    this.button = new Button(exitButtonSkin).set({ name: "exitBtn", left: 10, bottom: 220 });
    this.button.on("tap", onTap);
    App.layer.addToLayer(this.button, Layer.Bars);
  }

  ask(questionKey: string, leave: () => void): void {
    this.withdrawQuestion = Alert.offer(Language.getString(questionKey), { confirm: leave });
  }

  /** The end of a fight answers the question whether to leave it. */
  dropQuestion(): void {
    this.withdrawQuestion?.();
    this.withdrawQuestion = undefined;
  }

  close(): void {
    this.dropQuestion();
    this.button?.dispose();
    this.button = undefined;
  }
}
