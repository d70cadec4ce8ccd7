-- Whatever has happened to the player's files, the game starts, and everything that could be read is still there.
local player = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000}

local function write(file, text)
    local handle = assert(io.open(file, "wb"))
    handle:write(text)
    handle:close()
end

local function read(file)
    local handle = assert(io.open(file, "rb"))
    local text = handle:read "a"
    handle:close()
    return text
end

local damages = {
    cut = function(file) write(file, read(file):sub(1, -40)) end,
    empty = function(file) write(file, "") end,
    garbage = function(file) write(file, ("\0\255\t\n"):rep(500)) end,
    folder = function(file) os.execute("rm -f '" .. file .. "' && mkdir -p '" .. file .. "/inside'") end,
    -- The game refuses to start if it may not read player.dat, because it would replace the progress with a new game.
    locked = function(file) if not file:find "player%.dat$" then os.execute("chmod 000 '" .. file .. "'") end end,
    missing = os.remove,
}

local function state() return coins() .. " coins, level " .. level() .. ", " .. table.concat(words(), " ") end

start{saved = player}
run(3)
play()
swipe(words()[1])
run(1)
for _, file in ipairs{
    "player.dat", "player.dat.last", "files/Levels4/Common/en/meta.json", "files/Levels4/Common/en/words_list.json"
} do
    for name, damage in pairs(damages) do
        earn(5)
        frame()
        local before = state()
        -- The last change may be lost.
        save("JustNow", coins())
        frame()
        kill()
        damage(dataFolder() .. "/" .. file)
        restart()
        run(3)
        play()
        check(state() == before, file .. " " .. name .. ": " .. state() .. " instead of " .. before)
        local messages = exceptions()
        check(#messages <= 1, file .. " " .. name .. ": " .. table.concat(messages, "; "))
    end
end

-- The disk is full: the player is told once, and nothing is lost once there is room again.
start{saved = player}
run(3)
local folder = dataFolder()
os.rename(folder, folder .. ".away")
write(folder, "")
earn(100)
run(1)
check(text "NotificationDialog" == "Your progress cannot be saved")
check(#exceptions() == 1)
picture "not-saved.png"
run(10)
check(not visible "NotificationDialog")
os.remove(folder)
os.rename(folder .. ".away", folder)
frame()
kill()
restart()
run(3)
check(coins() == 100)
