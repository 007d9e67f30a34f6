import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

const START = '    super.onCreate(null)\n';
const CLASS = 'class MainActivity : ReactActivity() {\n';
const IMPORT = 'import android.os.Bundle\n';

const FORGET = `    // Started anew after Android had ended it: the link that once opened it has had its time.
    if (savedInstanceState != null) setIntent(Intent(Intent.ACTION_MAIN))
`;
const FOLLOW = `  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
  }

`;

/**
 * Android ends an app that is put away, and keeps by which link it was first opened. The app would go there again at each
 * start from then on, and to no newer link that starts it.
 */
export const followNewestLink: ConfigPlugin = (config) =>
  withMainActivity(config, (project) => {
    const { contents } = project.modResults;
    if (![START, CLASS, IMPORT].every((part) => contents.includes(part))) {
      throw new Error("The Android project's activity starts in another way than before.");
    }
    project.modResults.contents = contents
      .replace(IMPORT, `import android.content.Intent\n${IMPORT}`)
      .replace(CLASS, CLASS + FOLLOW)
      .replace(START, FORGET + START);
    return project;
  });
