/*
 * Checks that the list of screens stays the same in the source code, bundles.json, the guide and
 * the docs. The bundles without a `tests` key are the common reference: their screens are compared
 * with the registrations found in the source and with the guide. The guide in turn gives the rows
 * expected in the docs. The last test compares code quoted in the docs with the real files.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { ModuleName } from 'src/Core/Constant/names';
import bundles from '../../../bundles.json';
import { guide } from './guide';

const ROOT = path.join(__dirname, '../../..');
const offered = bundles.filter((bundle) => !('tests' in bundle));
/**
 * Maps each screen to the name of its bundle.
 */
const bundleOf = new Map(offered.flatMap(({ name, screens }) => screens.map((screen) => [screen, name])));

test('bundles.json contains every screen that the code registers', () => {
  const names: Record<string, string> = ModuleName;
  const registered = readdirSync(path.join(ROOT, 'src'), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.tsx') && !file.endsWith('.test.tsx'))
    .map((file) => readFileSync(path.join(ROOT, 'src', file), 'utf8'))
    .filter((code) => code.includes(' = registerScreen('))
    .flatMap((code) => /(?:moduleName = |registerScreen\()ModuleName\.(\w+)/.exec(code)?.[1] ?? [])
    .map((key) => names[key]);
  // An empty list would pass the next check, so this fails if the search stops finding
  // registrations.
  expect(registered.length).toBeGreaterThan(40);
  expect(registered.filter((screen) => !bundleOf.has(screen))).toEqual([]);
});

test('the guide contains every screen exactly once', () => {
  // The map's keys are unique, so a screen listed twice in the guide makes the lists differ.
  expect(Object.values(guide).flatMap(Object.keys).sort()).toEqual([...bundleOf.keys()].sort());
});

test('the page in the docs has the same rows, with their bundles and with folders that exist', () => {
  const sections = readFileSync(path.join(ROOT, 'docs/screens.md'), 'utf8')
    .replaceAll('`', '')
    .split(/^## /m);
  const rows = sections.flatMap((section) => {
    const [group, ...lines] = section.split('\n');
    return lines
      .filter((line) => line.startsWith('| RN'))
      .map((line) => {
        // The line starts with a bar, so the first cell is empty and is skipped.
        const [, screen, words, folder, bundle] = line.split('|').map((cell) => cell.trim());
        return { group, screen, words, bundle, hasFolder: existsSync(path.join(ROOT, folder)) };
      });
  });
  // The order counts too: groups and rows must follow each other as in the guide.
  expect(rows).toEqual(
    Object.entries(guide).flatMap(([group, screens]) =>
      Object.entries(screens).map(([screen, words]) => ({
        group,
        screen,
        words,
        bundle: bundleOf.get(screen),
        hasFolder: true,
      })),
    ),
  );
});

test('the page on building a screen quotes the files as they are', () => {
  // Removes one indent of three spaces from each line, so that indented code blocks can match the
  // files.
  const page = readFileSync(path.join(ROOT, 'docs/building-a-screen.md'), 'utf8').replaceAll(/^ {3}/gm, '');
  for (const file of ['src/Profile/Mine/index.tsx', 'profile/mine.ts']) {
    // The closing fence must follow the file's last character, so a quote that stops early fails.
    expect(page).toContain(`\n${readFileSync(path.join(ROOT, file), 'utf8')}\`\`\``);
  }
});
