import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { Button, group, image, skin } from "@/engine";

const exitButtonSkin = skin("ExitButtom_1", () => ({ root: group(image("main_json.map_exit_png")), parts: {} }));

/** Shows the button by which the player leaves a fight. The caller disposes it. */
export function showExitButton(onTap: () => void): Button {
  const button = new Button(exitButtonSkin).set({ name: "exitBtn", left: 10, bottom: 220 });
  button.on("tap", onTap);
  App.layer.addToLayer(button, Layer.Bars);
  return button;
}
