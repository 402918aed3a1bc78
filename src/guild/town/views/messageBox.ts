import { FILL, type Group, group, type TextInput } from "@/engine";
import { inputBox, textInput, textSizes } from "@/widgets/theme";

interface MessageBox {
  box: Group;
  input: TextInput;
  /** Lies over the text for those who may not write. Its place has room for the first words alone, so a tap shows all. */
  mask: Group;
}

/** What an officer tells the whole guild. */
export function messageBox(placeholder: string, maxChars: number, height: number): MessageBox {
  const input = textInput(placeholder, { maxChars, multiline: true, size: textSizes.caption });
  const mask = group({ ...FILL, touchThrough: false });
  const box = inputBox(input, { flex: 1, height });
  box.addChild(mask);
  return { box, input, mask };
}
