/*
 * Lays out the call pop-up: a touchable bones animation with the prompt under it, in a group of
 * fixed size.
 */
import { group, skin } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { title } from "@/widgets/theme";

export const newbieCallSkin = skin("NewbieCallFrame", () => {
  const bones = new BonesDisplay().set({ x: 200, y: 150, touchEnabled: true });
  const prompt = title("opening_call", { size: 26, horizontalCenter: 0, y: 290 });
  const root = group({ width: 400, height: 330, horizontalCenter: 0, verticalCenter: 100 }, bones, prompt);
  return { root, parts: { bones } };
});
