import '#component/registerComponents';
import { assets } from '#engine/assets/AssetStore';
import { ClassUtils, type ConcreteClass } from '#engine/base/ClassUtils';
import { Log } from '#engine/base/Log';
import { assetsOf } from '#engine/layout/Prefab';
import { View } from '#extension/view/View';
import { featureOf } from '../features';

/**
 * Data for the views of a feature, by class name. A function creates new data each time its view opens, and can read
 * the page's address.
 */
export type Samples = Readonly<Record<string, unknown>>;

const FEATURES_FOLDER = '/src/module/';
const modules = import.meta.glob(['/src/module/**/*.ts', './examples/**/*.ts', '!**/*.test.ts', '!**/*.layout.ts']);
/** Files by class name, in lower case because some file names begin with a small letter. */
const pathByClassName = new Map(
  Object.keys(modules).map((path) => [path.replace(/^.*\/|\.ts$/g, '').toLowerCase(), path]),
);
const findFile = (className: string) => pathByClassName.get(className.toLowerCase());
// Loads code that views need but don't import: views that are opened by name, a loader for entities, and nodes of
// behaviour trees.
import.meta.glob(
  [
    '/src/module/app/{popAttr,popMsg,tooltip}/*View.ts',
    '/src/module/entity/EntityDataLoader.ts',
    '/src/rules/**/nodes/*.ts',
    '!**/*.test.ts',
  ],
  { eager: true },
);

const samples: Record<string, Samples> = import.meta.glob('./samples/*.ts', { eager: true, import: 'default' });
const sampleData: Samples = Object.assign({}, ...Object.values(samples));

export interface ShownView {
  name: string;
  type: ConcreteClass<View>;
  /** Creates the data that the view opens with. The address may contain options. */
  makeData: (urlParams?: URLSearchParams) => unknown;
}

/**
 * Finds a view by its class name, which is also its file name. Loads only the files of the view's feature and the
 * components that its layout names, so errors in other features don't matter.
 */
export async function findView(name: string): Promise<ShownView> {
  const path = findFile(name);
  if (path?.startsWith(FEATURES_FOLDER))
    await loadFiles(`${FEATURES_FOLDER}${featureOf(path.slice(FEATURES_FOLDER.length))}/`);
  else if (path) await loadFiles(path);
  const view = describeView(name);
  if (!view) throw new Error(`There is no view "${name}"`);
  await loadNamedComponents(new view.type().skinName);
  return view;
}

/** Loads the components that a layout refers to by name. Their files may be in any folder. */
async function loadNamedComponents(layoutPath: string): Promise<void> {
  const { bundle, path } = assets.splitPath(layoutPath);
  const layoutRoot = await (await assets.loadBundle(bundle)).layout(path);
  for (const [, name] of JSON.stringify(layoutRoot).matchAll(/"(\w+)"/g)) {
    const file = ClassUtils.getClass(name) ? undefined : findFile(name);
    if (file) await loadFiles(file);
  }
  for (const { asset, path: innerPath } of assetsOf(layoutRoot))
    if (asset === 'Prefab') await loadNamedComponents(innerPath);
}

/** Finds all views that have a layout, sorted by name. Views registered by tests may be among them. */
export async function findViews(): Promise<ShownView[]> {
  await loadFiles('');
  return ClassUtils.registeredNames
    .filter(findFile)
    .sort()
    .map(describeView)
    .filter((view) => view !== null);
}

async function loadFiles(pathPrefix: string): Promise<void> {
  for (const [path, load] of Object.entries(modules)) {
    if (path.startsWith(pathPrefix)) await load().catch((error) => Log.error(`${path} can't be loaded:`, error));
  }
}

function describeView(name: string): ShownView | null {
  const type = ClassUtils.getClass<View>(name);
  if (!(type?.prototype instanceof View) || !new type().skinName) return null;
  const sample = sampleData[name];
  return {
    name,
    type,
    makeData: (urlParams = new URLSearchParams()) => (typeof sample === 'function' ? sample(urlParams) : sample),
  };
}
