import { modulesNamed } from "../modulesNamed";
import type { ScreenList } from "./defineScreens";

/** Every list of screens under `tests/`, named after its path. */
export async function screenLists(): Promise<{ name: string; list: ScreenList }[]> {
  const modules = await modulesNamed<ScreenList>(".screens.ts");
  return modules.map(({ name, content }) => ({ name, list: content }));
}
