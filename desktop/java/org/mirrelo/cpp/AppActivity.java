package org.mirrelo.cpp;

import java.util.UUID;
import jp.velmora.pravutils.Phone;

/** The app's own class on the phone. The setting "online" set to "no" takes the network away. */
final class AppActivity {
    private AppActivity() {}

    static boolean isOnline() {
        return !Phone.setting("online", "yes").equals("no");
    }

    static String getUUID() {
        return UUID.randomUUID().toString();
    }
}
