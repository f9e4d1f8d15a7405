package jp.velmora.pravutils;

import java.io.IOException;
import java.net.InetAddress;
import java.net.Socket;
import java.nio.charset.StandardCharsets;
import java.util.UUID;

/**
 * Starts the phone's services without a game and sends a request to their server. The build runs this once
 * and archives the loaded classes, so that the JVM starts faster later.
 */
final class Rehearsal {
    private Rehearsal() {}

    /** The argument is a folder to write to. */
    public static void main(String[] arguments) throws IOException {
        try {
            rehearse(arguments[0]);
        } finally {
            System.exit(0); // also after a failure: the server's thread would keep the build waiting
        }
    }

    private static void rehearse(String folder) throws IOException {
        Phone.set("ads", "off"); // ads would call back into the game
        int port = Phone.start(folder, folder, folder);
        Phone.set("didGetPairingId", "never");
        AwsForPairingManager.getPairingIdNative(UUID.randomUUID().toString(), "", 0);
        try (Socket socket = new Socket(InetAddress.getByName("127.0.0.1"), port)) {
            socket.getOutputStream().write("GET /timestamp HTTP/1.0\r\n\r\n".getBytes(StandardCharsets.UTF_8));
            socket.getInputStream().readAllBytes();
        }
    }
}
