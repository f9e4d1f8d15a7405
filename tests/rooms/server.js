// The server for hunts of two players, simulated for tests. Listens on the loopback address, prints its port, and
// exits when its standard input is closed. Arguments: the clients' heartbeat timeout in seconds, and optionally a
// PEM file.
const http = require('http').createServer();
const io = require('socket.io').listen(http, {
    log: false,
    'flash policy server': false,
    'browser client': false,
    'heartbeat interval': 0.2,
});

// The handshake sends the timeout to the clients. The server itself waits much longer for them, so that it doesn't
// disconnect a test on a busy machine.
http.prependListener('request', () => io.set('heartbeat timeout', Number(process.argv[2])));
http.prependListener('upgrade', () => io.set('heartbeat timeout', 600));

const rooms = new Map();  // by id: {host, guest, waiting}

io.sockets.on('connection', socket => {
    socket.on('request_room', () => socket.emit('room', {room: 'r' + (rooms.size + 1)}));
    socket.on('join_host', ({message}) => rooms.set(message, {host: socket, waiting: []}));
    socket.on('join_guest', ({message}) => {
        const room = rooms.get(message);
        if (!room) return socket.emit('error', {error_no: 4.7, message: 'no such room'});
        room.waiting.push(socket);
        room.host.emit('guest_joined');
    });
    socket.on('send_msg_to_room', ({room_id, key, value}) => {
        const room = rooms.get(room_id);
        let other = socket === room.host ? room.guest : room.host;
        if (key === 'answer_pairing') {
            other = room.waiting.shift();
            if (value !== 'no') room.guest = other;
        }
        other.emit('msg', {key, value});
    });
    socket.on('disconnect', () => {
        for (const {host, guest} of rooms.values())
            if (guest && (socket === host || socket === guest)) (socket === host ? guest : host).emit('disconnect');
    });
    socket.on('confirm_heartbeats', () => {
        const transport = io.transports[socket.id], heard = transport.onHeartbeatClear;
        transport.onHeartbeatClear = () => {
            heard.call(transport);
            socket.emit('msg', {key: 'heartbeat', value: 'heard'});
        };
    });
    // Simulates a faulty server: sends the text back as a frame of its own.
    socket.on('echo_frame', ({message}) => io.transports[socket.id].write(message));
});

// Given a PEM file with a key and its certificate, the same server also accepts TLS on a second port.
const pem = process.argv[3] && require('fs').readFileSync(process.argv[3]);
const secure = pem && require('tls').createServer({key: pem, cert: pem}, outside => {
    const inside = require('net').connect(http.address().port, '127.0.0.1');
    require('stream').pipeline(outside, inside, outside, () => {});
});

http.listen(0, '127.0.0.1', () => {
    if (!secure) return console.log(http.address().port);
    secure.listen(0, '127.0.0.1', () => console.log(http.address().port + ' ' + secure.address().port));
});
process.stdin.on('end', () => process.exit()).resume();
