import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, type ItemRenderer, list, type PartsOf, row, scroller, skin } from "@/engine";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import { caption, footer, page, primaryButton, secondaryButton, spacing } from "@/widgets/theme";

interface PeopleLook<T> {
  renderer: new () => ItemRenderer<T>;
  /** A text key, as are the labels of the buttons. */
  emptyTip: string;
  /** What can be done with all of them; the last is the usual choice. */
  actions?: Readonly<Record<string, () => void>>;
}

function actionButtons(actions: PeopleLook<unknown>["actions"] = {}) {
  const entries = Object.entries(actions);
  return entries.map(([label, act], index) => {
    const button = index === entries.length - 1 ? primaryButton(label) : secondaryButton(label);
    button.on("tap", act);
    // What cannot be done is told too.
    button.on("refused", act);
    return button;
  });
}

const peopleSkin = <T>({ renderer, emptyTip, actions }: PeopleLook<T>) =>
  skin("PeopleView", () => {
    const captionTxt = caption({ flex: 1 });
    const peopleList = list({ renderer, gap: spacing.xs });
    const tipView = emptyListTip(emptyTip, { visible: false });
    const people = group({ flex: 1 }, scroller(FILL, peopleList), tipView);
    const buttons = actionButtons(actions);
    return {
      root: page({ gap: spacing.sm }, row(captionTxt), people, ...(buttons.length > 0 ? [footer(...buttons)] : [])),
      parts: { captionTxt, peopleList, tipView, buttons },
    };
  });

/** A page that lists people, with a line about them above. */
export class PeopleView<T> extends BaseUI<PartsOf<ReturnType<typeof peopleSkin<T>>>> {
  constructor(id: string, look: PeopleLook<T>) {
    super(id, peopleSkin(look));
  }

  protected show(people: readonly T[], captionText: string): void {
    const { captionTxt, peopleList, tipView } = this.parts;
    captionTxt.text = captionText;
    peopleList.items = people;
    tipView.visible = people.length === 0;
  }
}
