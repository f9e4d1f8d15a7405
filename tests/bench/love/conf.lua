function love.conf(t)
    t.window.width = 639
    t.window.height = 852
    t.window.vsync = 0
    t.modules.audio = false
    t.modules.joystick = false
    t.modules.physics = false
    t.modules.video = false
end
