/*
 * Compares boxes on the "Gráficas" page: in each kind of chart, the "Mar" label must end no lower
 * than the svg around it.
 */
import { expect } from '@playwright/test';
import { test } from './visitor';

test('every kind of chart shows its labels whole', async ({ page, visitor }) => {
  await visitor.open('Gráficas');
  for (const kind of ['lineChart', 'bezierChart', 'barChart', 'progressChart', 'pieChart']) {
    const chart = page.getByTestId(kind).locator('svg');
    const label = (await chart.getByText('Mar').boundingBox())!;
    const frame = (await chart.boundingBox())!;
    // `kind` names the failing chart.
    expect(label.y + label.height, kind).toBeLessThanOrEqual(frame.y + frame.height);
  }
});
