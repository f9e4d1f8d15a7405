package jp.velmora.pravutils;

import java.io.IOException;
import java.nio.charset.Charset;
import java.nio.charset.StandardCharsets;
import java.security.SecureRandom;
import java.util.ArrayList;
import java.util.HexFormat;
import java.util.List;
import java.util.StringJoiner;

/**
 * Simulates the pairing service: members, pairing numbers and friendships. Each record is a few lines in the
 * cloud. Call these methods under the cloud's lock. Numbers expire by the computer's clock, the only one that
 * two games share.
 */
final class Guild {
    /** Thrown when the service refuses a request. The message has the form that the game parses. */
    static final class Refusal extends IOException {
        private static final long serialVersionUID = 1;

        Refusal(int code, String reason) {
            super("error:" + code + ":" + reason);
        }
    }

    record Member(String id, String name, int meat, int vegetable) {
        String toJson() {
            return "{" + jsonMembers() + "}";
        }

        /** Names contain no control characters, so only their quotes and backslashes are escaped. */
        private String jsonMembers() {
            return "\"userId\":\"" + id + "\",\"name\":\"" + name.replace("\\", "\\\\").replace("\"", "\\\"")
                    + "\",\"itemId1\":\"" + meat + "\",\"itemId2\":\"" + vegetable + "\"";
        }
    }

    /** The guest's name is empty until a guest has entered the host's number. */
    private record Invitation(String hostId, long end, String guestName) {}

    private record Friendship(String friendId, long since) {}

    private static final int MOST_FRIENDS = 7;
    private static final int LONGEST_NAME = 8;
    /** Names may only have characters of these charsets, so that every friend's game can show them. */
    private static final List<Charset> NAME_CHARSETS = List.of(
            Charset.forName("windows-31j"),
            Charset.forName("Shift_JIS"),  // differs from windows-31j in a few characters, such as 〜 and −
            Charset.forName("ISO-8859-1"));

    private static final Cloud members = new Cloud("guild_members");
    private static final Cloud numbers = new Cloud("guild_numbers");
    /** One record for both friends, so that a friendship is always mutual. */
    private static final Cloud friendships = new Cloud("guild_friendships");
    private static final SecureRandom random = new SecureRandom();

    private Guild() {}

    /** Throws for an unknown id. Otherwise a game with the wrong cloud would lose its friends. */
    static Member member(String id) throws IOException {
        String[] lines = read(members, id);
        if (lines == null) throw new IOException("no such member");
        return new Member(id, lines[0], Integer.parseInt(lines[1]), Integer.parseInt(lines[2]));
    }

    /** Adds a member, or returns the existing one unchanged. */
    static Member join(String id, String name) throws IOException {
        return members.has(id) ? member(id) : store(new Member(id, name, 1, 501));
    }

    static Member store(Member member) throws IOException {
        String name = member.name();
        if (name.isBlank()) throw new Refusal(10, "the name is blank");
        if (name.length() > LONGEST_NAME || !name.chars().allMatch(c -> fitsIntoName((char) c))) {
            throw new Refusal(11, "the name is not allowed");
        }
        write(members, member.id(), name, member.meat(), member.vegetable());
        return member;
    }

    private static boolean fitsIntoName(char c) {
        return !Character.isISOControl(c) && Character.getType(c) != Character.PRIVATE_USE
                && NAME_CHARSETS.stream().anyMatch(charset -> charset.newEncoder().canEncode(c));
    }

    static String issueNumber(Member host, int seconds) throws IOException {
        for (int draw = 0; draw < 100; ++draw) {
            String number = String.valueOf(random.nextInt(100_000, 1_000_000));
            Invitation former = invitation(number);
            if (former != null && now() < former.end()) continue;
            write(numbers, number, host.id(), now() + seconds, "");
            return number;
        }
        throw new IOException("no number is free");
    }

    static void withdrawNumber(String number) throws IOException {
        numbers.remove(number);
    }

    static String nameOfGuest(String number) throws IOException {
        Invitation invitation = invitation(number);
        return invitation == null ? "" : invitation.guestName();
    }

    private static Invitation invitation(String number) throws IOException {
        String[] lines = read(numbers, number);
        return lines == null ? null : new Invitation(lines[0], Long.parseLong(lines[1]), lines[2]);
    }

    /** Makes the guest and the number's host friends, and returns the host. */
    static Member pair(String number, Member guest) throws IOException {
        Invitation invitation = invitation(number);
        if (invitation == null) throw new Refusal(12, "no such number");
        if (invitation.hostId().equals(guest.id())) throw new Refusal(11, "the player's own number");
        if (!invitation.guestName().isEmpty()) throw new Refusal(13, "the number was used");
        if (now() >= invitation.end()) throw new Refusal(14, "the number has run out");
        Member host = member(invitation.hostId());
        String key = friendshipKey(host.id(), guest.id());
        if (friendships.has(key)) throw new Refusal(10, "friends already");
        if (friendshipsOf(host).size() >= MOST_FRIENDS || friendshipsOf(guest).size() >= MOST_FRIENDS) {
            throw new Refusal(16, "too many friends");
        }
        write(friendships, key, host.id(), guest.id(), now());
        write(numbers, number, host.id(), invitation.end(), guest.name());
        return host;
    }

    static void part(String one, String other) throws IOException {
        friendships.remove(friendshipKey(one, other));
    }

    static String friendsAsJson(Member member) throws IOException {
        StringJoiner list = new StringJoiner(",", "[", "]");
        for (Friendship friendship : friendshipsOf(member)) {
            list.add("{" + member(friendship.friendId()).jsonMembers() + ",\"date\":" + friendship.since() + "}");
        }
        return list.toString();
    }

    private static List<Friendship> friendshipsOf(Member member) throws IOException {
        List<Friendship> found = new ArrayList<>();
        for (String key : friendships.keys()) {
            String[] lines = read(friendships, key);
            if (lines[0].equals(member.id())) found.add(new Friendship(lines[1], Long.parseLong(lines[2])));
            if (lines[1].equals(member.id())) found.add(new Friendship(lines[0], Long.parseLong(lines[2])));
        }
        return found;
    }

    /** The key is the same in either order of the ids. It is hashed, because two ids would be too long. */
    private static String friendshipKey(String one, String other) {
        String both = one.compareTo(other) < 0 ? one + "\n" + other : other + "\n" + one;
        return HexFormat.of().formatHex(Cloud.checksum(both.getBytes(StandardCharsets.UTF_8)));
    }

    private static long now() {
        return System.currentTimeMillis() / 1000;
    }

    private static String[] read(Cloud table, String key) throws IOException {
        String record = table.readText(key);
        return record == null ? null : record.split("\n", -1);
    }

    private static void write(Cloud table, String key, Object... values) throws IOException {
        StringJoiner lines = new StringJoiner("\n");
        for (Object value : values) lines.add(String.valueOf(value));
        table.writeText(key, lines.toString());
    }
}
