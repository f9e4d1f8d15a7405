package jp.velmora.pravutils;

import java.io.ByteArrayInputStream;
import java.io.ByteArrayOutputStream;
import java.io.DataInputStream;
import java.io.DataOutputStream;
import java.io.IOException;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.List;

/**
 * The saved games of the game services, one for each player (setting "account"). Each contains the id of the
 * device that saved it, and the game's files. Loaded files are stored beside the current ones, as
 * NAME.loaded. Only the game can check them and replace the current files, because it has its save open.
 */
final class SavedGames {
    private static final int SAVE_STEP = 1;
    private static final int LOAD_STEP = 4;
    private static final int NOT_SIGNED_IN = 2;
    private static final int NOTHING_SAVED = 3;
    private static final int FAILED = 5;
    private static final String REPORT = "googlePlusCompleted";
    private static final Cloud snapshots = new Cloud("saved_games");

    /** What the game passed at sign-in. */
    private record Session(List<String> files, String device) {}

    private static volatile Session session;

    private SavedGames() {}

    static void signIn(String mode, List<String> files, String device) {
        session = Phone.setting("games", "on").equals("off") ? null : new Session(files, device);
        if (mode.equals("saveSnapshot")) {
            save();
        } else {
            start(SavedGames::load);
        }
    }

    static void signOut() {
        session = null;
    }

    /** Reads the files before it returns, because the game writes nothing during this call. */
    static void save() {
        try {
            byte[] snapshot = session == null ? null : pack(session);
            start(signedIn -> store(signedIn, snapshot));
        } catch (IOException fault) {
            Phone.later(REPORT, () -> report(FAILED, 1));
        }
    }

    private interface Transfer {
        void run(Session signedIn) throws IOException;
    }

    private static void start(Transfer transfer) {
        Session signedIn = session;
        Phone.later(REPORT, () -> {
            if (signedIn == null) {
                report(NOT_SIGNED_IN, 1);
                return;
            }
            try {
                Cloud.connect();
                GooglePlusManager.googlePlusStartProcess();
                transfer.run(signedIn);
            } catch (IOException fault) {
                Phone.log("cloud failed", "saved game");
                report(FAILED, 1);
            }
        });
    }

    private static byte[] pack(Session signedIn) throws IOException {
        ByteArrayOutputStream snapshot = new ByteArrayOutputStream();
        DataOutputStream out = new DataOutputStream(snapshot);
        out.writeUTF(signedIn.device());
        for (String name : signedIn.files()) {
            byte[] file = Files.readAllBytes(Path.of(Phone.writableFolder(), name));
            out.writeInt(file.length);
            out.write(file);
        }
        return snapshot.toByteArray();
    }

    private static void store(Session signedIn, byte[] snapshot) throws IOException {
        if (AwsManager.storeSave(signedIn.device(), snapshots, account(), snapshot)) {
            report(SAVE_STEP, 3);
        } else {
            report(FAILED, 1);
        }
    }

    private static void load(Session signedIn) throws IOException {
        byte[] snapshot = snapshots.read(account());
        if (snapshot == null) {
            report(NOTHING_SAVED, 1);
            return;
        }
        DataInputStream in = new DataInputStream(new ByteArrayInputStream(snapshot));
        String savedBy = in.readUTF();
        for (String name : signedIn.files()) {
            Files.write(Path.of(Phone.writableFolder(), name + ".loaded"), in.readNBytes(in.readInt()));
        }
        GooglePlusManager.googlePlusUpdateDeviceID(savedBy);
        report(LOAD_STEP, 2);
    }

    private static void report(int status, int times) {
        for (int i = 0; i < times; ++i) GooglePlusManager.googlePlusCompleted(status);
    }

    private static String account() {
        return Phone.setting("account", "player");
    }
}
