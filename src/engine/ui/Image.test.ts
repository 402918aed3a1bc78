/*
 * Drives one image inside a padded row through overlapping loads, with the resource loader
 * replaced by promises that the test settles by hand in the order it chooses.
 */
import { afterEach, expect, it, vi } from "vitest";
import { image, resources, row, Texture } from "@/engine";

afterEach(() => vi.restoreAllMocks());

it("shows only the newest source however the loads finish, and makes room for it", async () => {
  const arrivals = new Map<string, (texture: Texture) => void>();
  vi.spyOn(resources, "loadTexture").mockImplementation(
    (source) => new Promise((resolve) => arrivals.set(source, resolve)),
  );
  const arrive = async (source: string, size: number) => arrivals.get(source)?.(Texture.blank(size, size));
  const icon = image("slow.png");
  const line = row({ padding: 5 }, icon);
  const completed = vi.fn();
  icon.on("complete", completed);
  expect(line.width).toBe(10);

  icon.source = "fast.png";
  await arrive("fast.png", 20);
  // The overtaken load must be dropped: had its 99 pixels been shown, the row would be 109 wide
  // and `complete` would have fired twice.
  await arrive("slow.png", 99);
  expect([line.width, completed.mock.calls.length]).toEqual([30, 1]);

  icon.source = "late.png";
  icon.source = "";
  await arrive("late.png", 50);
  expect(icon.texture).toBeNull();
});
