/*
 * Drags the colour ring and the light slider of the gallery page beyond their edges, the ring
 * first by mouse and then by `drag`, the slider by `drag` alone. The boxes are measured first and
 * all points are reckoned from them.
 */
import { drag, expect, journey } from "./journey";

journey("ring and slider follow mouse and finger, also beyond their edge", async ({ page }) => {
  await page.goto("/#gallery/touch");
  const sample = (name: string) => page.getByRole("region", { name, exact: true });

  const ring = (await sample("ColorCircle").getByRole("slider").boundingBox())!;
  const middle = ring.x + ring.width / 2;
  await page.mouse.move(middle, ring.y + 20);
  await page.mouse.down();
  await page.mouse.move(ring.x + ring.width - 20, ring.y + ring.height / 2, { steps: 10 });
  await expect(sample("ColorCircle").getByText("4350K")).toBeVisible();
  // The pointer is 30 below the ring when the button is released, and the sample must still have
  // heard of the end.
  await page.mouse.move(middle, ring.y + ring.height + 30, { steps: 10 });
  await page.mouse.up();
  await expect(sample("ColorCircle").getByTestId("said")).toHaveText("1");
  // Ending 20 beyond the left edge at half height gives the same 4350K as the right side did at
  // that height.
  await drag(page, { x: middle, y: ring.y + ring.height - 20 }, { x: ring.x - 20, y: ring.y + ring.height / 2 });
  await expect(sample("ColorCircle").getByText("4350K")).toBeVisible();

  const slider = (await sample("LightSlider").getByRole("slider").boundingBox())!;
  await drag(
    page,
    { x: slider.x + 60, y: slider.y + 15 },
    { x: slider.x + 200, y: slider.y + 15 },
    { x: slider.x + slider.width + 40, y: slider.y - 60 },
  );
  await expect(sample("LightSlider").getByTestId("said")).toHaveText("1");
});
