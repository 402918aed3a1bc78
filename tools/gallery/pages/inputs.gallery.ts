/*
 * Shows the controls that take input: check boxes, radio buttons, a slider and text fields. The
 * slider is the single source for the number beside it and for four progress bars, which
 * `showVolume` refreshes together. The radio buttons are tied by a toggle group that the page root
 * disposes of; the text fields are independent, each with its own restriction.
 */
import { row, ToggleButtonGroup } from "@/engine";
import {
  bodyText,
  checkBox,
  inputBox,
  page,
  panel,
  progressBar,
  radioButton,
  slider,
  textInput,
  valueText,
} from "@/widgets/theme";
import { defineGalleryPage } from "../GalleryPage";
import { section, spread } from "../samples";

export default defineGalleryPage({
  title: "输入",
  order: 3,
  build() {
    const quality = new ToggleButtonGroup(["流畅", "均衡", "精美"].map((label) => radioButton({ label })));
    quality.selectedIndex = 1;

    const volume = slider({ name: "volume", flex: 1, value: 60 });
    const reading = valueText({ name: "reading", width: 40, textAlign: "right" });
    // The order matters below: the first two bars are stretched over a line each, and the last two
    // share a row, where `flex` splits the width evenly.
    const bars = [
      progressBar({ tone: "jade", alignSelf: "stretch" }),
      progressBar({ tone: "gold", alignSelf: "stretch", labelFunction: (value: number) => `${value}%` }),
      progressBar({ tone: "red", flex: 1, labelled: false }),
      progressBar({ tone: "blue", flex: 1, labelled: false }),
    ];
    const showVolume = () => {
      reading.text = String(volume.value);
      for (const bar of bars) bar.value = volume.value;
    };
    volume.on("change", showVolume);
    // The listener runs only on later changes, so this first call is what brings the starting
    // value of 60 to the number and the bars.
    showVolume();

    const nickname = textInput({ name: "nickname", placeholder: "角色名，最多六个字", maxChars: 6 });
    // `restrict` lists the characters that may be typed, here the digits; the field's value is
    // still text.
    const amount = textInput({ name: "amount", placeholder: "只能输入数字", restrict: "0-9" });
    const password = textInput({ name: "password", placeholder: "密码", password: true });
    const notice = textInput({ name: "notice", placeholder: "仙盟公告，可以换行", multiline: true });

    const root = page(
      { gap: 18 },
      section(
        "选择",
        panel(
          { gap: 0, padding: 8 },
          spread(
            checkBox({ label: "音乐", selected: true }),
            checkBox({ label: "音效" }),
            checkBox({ label: "震动", enabled: false }),
          ),
          spread(...quality.buttons),
        ),
      ),
      section(
        "滑块与进度",
        panel(
          { gap: 10, padding: { top: 6, left: 16, right: 16, bottom: 16 } },
          row({ gap: 12 }, bodyText({ text: "音量" }), volume, reading),
          ...bars.slice(0, 2),
          row({ gap: 12 }, ...bars.slice(2)),
        ),
      ),
      section(
        "文本框",
        inputBox(nickname),
        row({ gap: 12 }, inputBox(amount, { flex: 1 }), inputBox(password, { flex: 1 })),
        inputBox(notice, { height: 100 }),
      ),
    );
    // The group is not a child of the page, only its buttons are, so its disposal has to be tied
    // to the root.
    root.own(() => quality.dispose());
    return root;
  },
});
