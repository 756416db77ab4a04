#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"
#include "game/data/tables/Rows.h"
#include "game/net/records/ServerEventInfo.h"

#include <map>
#include <optional>

/// When packages are on sale: by how far the player has come, and by the server's calendar. Part of the ShopManager.
class PackageUnlocks {
public:
    using Schedule = std::vector<WAS::Object::ServerEventInfo>;

    /// The time of a limited package begins when this first holds.
    bool PackageUnlockCheck(int packageId, int eventId) const;
    /// Seconds that an offer has left, or has been over; none for one without an end.
    std::optional<double> GetOfferRemainTime(const CSVData::ShopData& package) const;

    // Each takes the entries that hold now, in place of those before.
    void SetServerPackageListInfo(const Schedule& entries);
    void SetNewPackageListInfo(const Schedule& entries) { _newPackageDic = _OpenWindows(entries); }
    void SetRecommendPackageListInfo(const Schedule& entries) { _recommendPackageDic = _OpenWindows(entries); }
    void SetRubyEventOnInfo(const Schedule& entries);

    // In seconds; -1 without a window
    double GetServerPackageRemainTime(int packageId) const { return _RemainTime(_serverPackageDic, packageId); }
    double GetNewPackageRemainTime(int packageId) const { return _RemainTime(_newPackageDic, packageId); }
    double GetRecommendPackageRemainTime(int packageId) const { return _RemainTime(_recommendPackageDic, packageId); }
    double GetRubyEventRemainTime() const;

    bool CheckServerPackageOn(int packageId) const { return GetServerPackageRemainTime(packageId) > 0; }
    bool IsNewPackage(int packageId) const { return GetNewPackageRemainTime(packageId) > 0; }
    bool IsRecommendPackage(int packageId) const { return GetRecommendPackageRemainTime(packageId) > 0; }
    bool IsRubyEventOn() const { return GetRubyEventRemainTime() > 0; }

protected:
    // Announce what has gone on sale.
    static void _SetPackageUnlockData(PackageUnlockType type, int value);
    static void _SetPackageUnlockData(int packageId, int eventId);

private:
    using Windows = std::map<int, double>; ///< their ends, by package
    static Windows _OpenWindows(const Schedule& entries);
    static double _RemainTime(const Windows& windows, int packageId);
    bool _IsMet(const CSVData::PackageUnlockData& rule) const;

    Windows _serverPackageDic, _newPackageDic, _recommendPackageDic;
    double _rubyEventEnd = 0;
};
