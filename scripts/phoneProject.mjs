// Capacitor runs this after every `cap add` and `cap sync`. It adds everything else that the app needs to the phone's project.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import sharp from 'sharp';

/** The stores require a higher number for every upload. */
const { version } = JSON.parse(readFileSync('package.json', 'utf8'));
const build = version.split('.').reduce((number, part) => number * 100 + Number(part), 0);

/** Inserts a text into a file, unless that has already been done. */
function add(file, text, { before }) {
  const content = readFileSync(file, 'utf8');
  if (content.includes(text)) return;
  const place = content.lastIndexOf(before);
  if (place < 0) throw new Error(`${file} has changed: there is no "${before}" in it`);
  writeFileSync(file, content.slice(0, place) + text + content.slice(place));
}

function change(file, changes) {
  let content = readFileSync(file, 'utf8');
  for (const [pattern, value] of changes) {
    if (!pattern.test(content)) throw new Error(`${file} has changed: there is no ${pattern} in it`);
    content = content.replace(pattern, value);
  }
  writeFileSync(file, content);
}

const icon = readFileSync('public/icon.svg', 'utf8');
const [rect, ground] = /<rect[^>]*fill="(.*?)".*?>/.exec(icon);
const house = icon.replace(rect, '');
const withEdge = (drawing, edge) => drawing.replace('0 0 64 64', `${-edge} ${-edge} ${64 + 2 * edge} ${64 + 2 * edge}`);

/** By file name. Pictures that fill their frame also have a background colour. */
const pictures = {
  'AppIcon-512@2x.png': { drawing: house, ground },
  'ic_launcher.png': { drawing: icon },
  'ic_launcher_round.png': { drawing: icon.replace(/rx="\d+"/, 'rx="32"') },
  // Phones cut off the edges, each in a different shape.
  'ic_launcher_foreground.png': { drawing: withEdge(house, 16) },
  'splash.png': { drawing: withEdge(house, 96), ground },
  'splash-2732x2732.png': { drawing: withEdge(house, 160), ground },
  'splash-2732x2732-1.png': { drawing: withEdge(house, 160), ground },
  'splash-2732x2732-2.png': { drawing: withEdge(house, 160), ground },
};

/** Redraws each picture of the project at its own size. */
async function drawPictures(folder) {
  for (const file of readdirSync(folder, { recursive: true })) {
    const picture = pictures[basename(file)];
    if (!picture) continue;
    const path = join(folder, file);
    const { width, height } = await sharp(path).metadata();
    const drawn = sharp(Buffer.from(picture.drawing), { density: 72 * 16 }).resize(width, height, {
      fit: 'contain',
      background: picture.ground ?? 'transparent',
    });
    await (picture.ground ? drawn.flatten({ background: picture.ground }) : drawn).png().toFile(path);
  }
}

async function android() {
  const main = 'android/app/src/main';
  const manifest = `${main}/AndroidManifest.xml`;
  // Lets a provider's page lead back to the app.
  const link = `
            <intent-filter>
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="gradum" />
            </intent-filter>
`;
  add(manifest, link, { before: '\n        </activity>' });
  for (const place of ['COARSE', 'FINE']) {
    add(manifest, `    <uses-permission android:name="android.permission.ACCESS_${place}_LOCATION" />\n`, { before: '</manifest>' });
  }
  change('android/app/build.gradle', [
    [/versionCode \d+/, `versionCode ${build}`],
    [/versionName ".*"/, `versionName "${version}"`],
  ]);
  change(`${main}/res/values/ic_launcher_background.xml`, [[/#\w{6}/, ground]]);
  await drawPictures(`${main}/res`);
}

const xml = ([key, value]) => `\t<key>${key}</key>\n\t${value}\n`;
const directions = '<string>Gradum uses your location to give you directions to events.</string>';

const information = [
  // Lets a provider's page lead back to the app.
  ['CFBundleURLTypes', '<array><dict><key>CFBundleURLSchemes</key><array><string>gradum</string></array></dict></array>'],
  ['NSCameraUsageDescription', '<string>Gradum uses the camera to take pictures for your profile, your posts and your groups.</string>'],
  ['NSFaceIDUsageDescription', '<string>Gradum uses Face ID to log you in without your password.</string>'],
  ['NSLocationWhenInUseUsageDescription', directions],
  // The app never asks for this permission, but Apple requires the text because the push service's library could.
  ['NSLocationAlwaysAndWhenInUseUsageDescription', directions],
  ['UIBackgroundModes', '<array><string>remote-notification</string></array>'],
];

const entitlements = [
  ['aps-environment', '<string>development</string>'],
  ['com.apple.developer.applesignin', '<array><string>Default</string></array>'],
];

/** Replaces a text that an earlier version of the app has set. Lists stay as they are, because you may have added to them. */
function setInformation([key, value]) {
  const file = 'ios/App/App/Info.plist';
  const name = `<key>${key}</key>`;
  if (!readFileSync(file, 'utf8').includes(name)) add(file, xml([key, value]), { before: '</dict>\n</plist>' });
  else if (value.startsWith('<string>')) change(file, [[new RegExp(`(?<=${name}\\s*)<string>.*</string>`), value]]);
}

async function ios() {
  information.forEach(setInformation);
  writeFileSync(
    'ios/App/App/App.entitlements',
    `<?xml version="1.0" encoding="UTF-8"?>\n<plist version="1.0">\n<dict>\n${entitlements.map(xml).join('')}</dict>\n</plist>\n`,
  );
  change('ios/App/App.xcodeproj/project.pbxproj', [
    [/(CODE_SIGN_ENTITLEMENTS = .*\s*)?CODE_SIGN_STYLE/g, 'CODE_SIGN_ENTITLEMENTS = App/App.entitlements;\n\t\t\t\tCODE_SIGN_STYLE'],
    [/CURRENT_PROJECT_VERSION = .*;/g, `CURRENT_PROJECT_VERSION = ${build};`],
    [/MARKETING_VERSION = .*;/g, `MARKETING_VERSION = ${version};`],
    [/IPHONEOS_DEPLOYMENT_TARGET = .*;/g, 'IPHONEOS_DEPLOYMENT_TARGET = 16.4;'],
  ]);
  await drawPictures('ios/App/App/Assets.xcassets');
}

await { android, ios }[process.env.CAPACITOR_PLATFORM_NAME]?.();
