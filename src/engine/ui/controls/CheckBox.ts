import type { ButtonParts } from "./Button";
import { ToggleButton } from "./ToggleButton";

/** A toggle button with a tick and a text beside it, which holds still when pressed. */
export class CheckBox<P extends object = ButtonParts> extends ToggleButton<P> {
  override pressScale = 1;
}
