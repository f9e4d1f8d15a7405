-- The rival of some benchmarks: draws the same picture as their scene of that name.
-- love tests/bench/love sprites|letters COUNT prints the milliseconds of one frame and its draw calls.
local width, height = 639, 852
local warmUp, frames = 60, 300

local function sprites(count)
    local side = 64
    local data = love.image.newImageData(side, side)
    data:mapPixel(function(x, y)
        local distance = math.sqrt((x - 31.5) ^ 2 + (y - 31.5) ^ 2)
        return 1, 0.8, 0.3, math.max(0, math.min(1, (31.5 - distance) / 16))
    end)
    local picture = love.graphics.newImage(data)
    local all = {}
    for i = 0, count - 1 do
        all[i + 1] = {
            x = (i * 0.6180339887) % 1 * width, y = (i * 0.7548776662) % 1 * height,
            dx = i % 7 - 3, dy = i % 5 - 2, turn = i, spin = 1 + i % 3
        }
    end
    return function()
        for _, s in ipairs(all) do
            s.x = (s.x + s.dx) % width
            s.y = (s.y + s.dy) % height
            s.turn = s.turn + s.spin
            love.graphics.draw(picture, s.x, s.y, math.rad(s.turn), 0.25, 0.25, side / 2, side / 2)
        end
    end
end

local function letters(count)
    local file = assert(io.open("build/pack/fonts/Mplus1-ExtraBold.otf", "rb"))
    local font = love.graphics.newFont(love.filesystem.newFileData(file:read("*a"), "font.ttf"), 15)
    love.graphics.setFont(font)
    local frame = 0
    return function()
        frame = frame + 1
        for line = 0, count / 40 - 1 do
            local text = "森の猟師は犬と歩き、畑の野菜と川の魚で村の宿に夕食を作ります。" .. (frame + 100000000)
            love.graphics.print(text, 4, 4 + line * 16)
        end
    end
end

function love.run()
    local draw = ({sprites = sprites, letters = letters})[arg[2]](tonumber(arg[3]))
    local frame, start = 0, 0
    return function()
        if frame == warmUp then start = love.timer.getTime() end
        love.event.pump()
        love.graphics.origin()
        love.graphics.clear(0, 0, 0)
        draw()
        local calls = love.graphics.getStats().drawcalls
        frame = frame + 1
        if frame == warmUp or frame == warmUp + frames then
            love.graphics.captureScreenshot(function() end) -- waits until the frame is drawn
        end
        love.graphics.present()
        if frame == warmUp + frames then
            print((love.timer.getTime() - start) * 1000 / frames, calls)
            return 0
        end
    end
end
