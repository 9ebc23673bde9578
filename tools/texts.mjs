// Lists the Spanish texts that the source passes to `uiText` and that have no row in lib/localization/runtime-translations.
import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import ts from 'typescript';

const root = fileURLToPath(new URL('..', import.meta.url));
const table = join(root, 'lib/localization/runtime-translations');
const normalize = (text) => text.replace(/\s+/g, ' ').trim();

/** Each text without a row, after the place that passes it first: "app/history.tsx:12 Guardar". */
export function untranslatedTexts() {
  const rows = new Set(listedTables().flatMap(rowTexts).map(normalize));
  const missing = new Map();
  for (const { place, text } of ['app', 'components', 'lib'].flatMap((area) =>
    filesOf(join(root, area)).flatMap(passedTexts),
  )) {
    const key = normalize(text);
    if (key && !rows.has(key) && !missing.has(key)) missing.set(key, `${place} ${key}`);
  }
  return [...missing.values()];
}

function filesOf(folder) {
  return readdirSync(folder, { recursive: true })
    .filter((name) => /\.tsx?$/.test(name) && !/\.test\./.test(name))
    .map((name) => join(folder, name));
}

/** Only what the table's index imports is ever translated; a file that nobody listed there counts as missing. */
function listedTables() {
  return nodesOf(join(table, 'index.ts'))
    .filter(ts.isImportDeclaration)
    .map((node) => join(table, `${node.moduleSpecifier.text}.ts`));
}

function rowTexts(file) {
  return nodesOf(file)
    .filter((node) => ts.isPropertyAssignment(node) && node.name.getText() === 'text')
    .flatMap((node) => literalsOf(node.initializer));
}

function passedTexts(file) {
  return nodesOf(file, 'uiText(')
    .filter((node) => ts.isCallExpression(node) && node.expression.getText() === 'uiText')
    .flatMap((call) => {
      const source = call.getSourceFile();
      const place = `${relative(root, file)}:${source.getLineAndCharacterOfPosition(call.getStart()).line + 1}`;
      return call.arguments.flatMap(literalsOf).map((text) => ({ place, text }));
    });
}

function nodesOf(file, mark = '') {
  const text = readFileSync(file, 'utf8');
  if (!text.includes(mark)) return [];
  const nodes = [];
  const visit = (node) => {
    nodes.push(node);
    ts.forEachChild(node, visit);
  };
  visit(ts.createSourceFile(file, text, ts.ScriptTarget.Latest, true));
  return nodes;
}

/**
 * The texts that an expression can be: one literal, or those of both branches of a choice. A text built from values or
 * pieces is named as the source writes it, since no row can ever match what it becomes.
 */
function literalsOf(expression) {
  if (ts.isStringLiteralLike(expression)) return [expression.text];
  if (ts.isParenthesizedExpression(expression)) return literalsOf(expression.expression);
  if (ts.isTemplateExpression(expression) || ts.isBinaryExpression(expression)) return [expression.getText()];
  if (ts.isConditionalExpression(expression)) return [expression.whenTrue, expression.whenFalse].flatMap(literalsOf);
  return [];
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const missing = untranslatedTexts();
  console.log(missing.length ? missing.join('\n') : 'Every text has its row.');
  process.exitCode = missing.length ? 1 : 0;
}
