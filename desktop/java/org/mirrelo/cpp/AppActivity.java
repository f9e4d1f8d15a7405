package org.mirrelo.cpp;

import java.util.UUID;
import jp.velmora.pravutils.Phone;

/** The app's own activity. With the setting "online" set to "no", the phone has no network. */
final class AppActivity {
    private AppActivity() {}

    static boolean isOnline() {
        return !Phone.setting("online", "yes").equals("no");
    }

    static String getUUID() {
        return UUID.randomUUID().toString();
    }
}
