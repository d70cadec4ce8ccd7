-- Whatever happens to the reports, five levels have the same result as ever.
require "way/player"

local function write(file, text)
    local handle = assert(io.open(file, "wb"))
    handle:write(text)
    handle:close()
end

-- The damage is done in the middle of the second level, while the game does not run.
local function playFiveLevels(options, damage)
    options.date = "2026-03-01"
    start(options)
    if options.isSilent then answerTime(1e6) end
    reach(2)
    swipe(words()[1])
    run(1)
    kill()
    if damage then damage(dataFolder() .. "/files/BI") end
    exceptions()
    restart()
    run(3)
    dismiss()
    play()
    reach(6)
    swipe(words()[1])
    run(1)
    local errors = exceptions()
    check(#errors <= 8, table.concat(errors, "\n"))
    return coins() .. " coins, level " .. level() .. ", " .. letters() .. ": " .. table.concat(words(), " "), #errors
end

local undisturbed, errors = playFiveLevels{}
check(errors == 0)

local troubles = {
    {"broken services", {broken = "analytics"}},
    {"a server that never answers", {biServer = true, isSilent = true}},
    {"a file in the place of the folder", {biServer = true}, function(folder)
        os.execute("rm -r '" .. folder .. "'")
        write(folder, "no folder")
    end},
    {"garbage", {biServer = true, online = false}, function(folder)
        local listing = io.popen("find '" .. folder .. "' -type f")
        for file in listing:lines() do write(file, ("\0\255{\n"):rep(50)) end
        listing:close()
        save("bi_analytics_user_data", "{\255[")
    end},
}
for _, trouble in ipairs(troubles) do
    local name, options, damage = table.unpack(trouble)
    local state = playFiveLevels(options, damage)
    check(state == undisturbed, name .. ": " .. state .. " instead of " .. undisturbed)
end
