-- How the game starts, whatever happens outside it.
local function watchTheStart()
    local sawMenu = false
    runUntil(function()
        sawMenu = sawMenu or visible "PlayButton"
        return not visible "Splash"
    end, 4)
    for _ = 1, 60 do
        frame()
        sawMenu = sawMenu or visible "PlayButton"
    end
    return sawMenu
end

-- The second launch asks for notifications before the menu appears.
start{date = "2026-03-01"}
run(1)
permissionTime(2)
restart()
runUntil(function() return text "Percent" == "99%" end, 1)
run(1)
check(visible "Splash")
check(watchTheStart(), "the menu has not appeared")
check(text "LevelTitle" == "Level 1")
check(reported "new_install" == 0)

-- A clock that was a little ahead at the first launch does not make the player look like an old one.
start{date = "2026-03-02T10:10:00"}
run(3)
kill()
clock "2026-03-02T09:50:00"
restart()
run(5)
check(saved "_InstallDate" == 20514 * 24 + 9, "installed at " .. saved "_InstallDate")

-- Advertisements wait for newer settings, but not for long.
start{online = false}
run(3)
check(reported "ad_mediation_config_state" == 0)
run(4)
check(reported "ad_mediation_config_state" == 1)

-- If a service fails, the player still gets to the menu.
for _, options in ipairs{{online = false}, {broken = "cloud"}, {broken = "consent"}, {broken = "permission"}} do
    options.saved = {_ApplicationOpensCount = 3, _ApplicationVersion = 52500000}
    start(options)
    check(watchTheStart(), "no menu with a broken " .. (options.broken or "connection"))
    exceptions()
end
