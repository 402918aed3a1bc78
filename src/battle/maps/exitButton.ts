import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { Button, image, skin } from "@/engine";
import { goldPill, heading } from "@/widgets/theme";

/** Low enough to end beneath the chat strip, which stays during a fight. */
const HEIGHT = 42;

const exitButtonSkin = skin("ExitButtom_1", () => ({
  root: goldPill({ height: HEIGHT, padding: [0, 16] }, image("main_json.map_exit_png"), heading("map_exit")),
  parts: {},
}));

/** Shows the button by which the player leaves a fight. The caller disposes it. */
export function showExitButton(onTap: () => void): Button {
  const button = new Button(exitButtonSkin).set({ name: "exitBtn", left: 10, bottom: 220 });
  button.on("tap", onTap);
  App.layer.addToLayer(button, Layer.Bars);
  return button;
}
