// npm run content
import { buildContent } from "./buildContent";
import { ContentError } from "./ContentError";

try {
  await buildContent();
  console.log("Content is up to date.");
} catch (error) {
  // Only a `ContentError` speaks for itself; anything else is printed whole, with its stack.
  console.error(error instanceof ContentError ? error.message : error);
  process.exitCode = 1;
}
