import { row } from "@/engine";
import { radioButton } from "@/widgets/theme";

/** The three display qualities side by side. The quality of a button is its position plus one. */
export function qualityChoice() {
  const quaBtns = ["gameset31", "gameset32", "gameset33"].map((key) => radioButton(key));
  return { quaBtns, quaGroup: row({ justify: "evenly" }, ...quaBtns) };
}
