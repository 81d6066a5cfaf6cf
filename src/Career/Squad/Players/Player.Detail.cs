using Srv;

namespace HV;

public partial class Player
{
    /// <summary>Copies a definition; names, portraits and looks are shared with it.</summary>
    public void CopyForm(Player source)
    {
        id = source.id;
        name = source.name;
        age = source.age;
        YOB = source.YOB;
        height = source.height;
        weight = source.weight;
        nationality = source.nationality;
        position = [.. source.position];
        attributes = source.attributes;
        preferredFoot = source.preferredFoot;
        weakfootability = source.weakfootability;
        skin = source.skin;
        faceTexture = source.faceTexture;
        realName = source.realName;
        influence = source.influence;
        targetRating = source.targetRating;
        CopyLooks(source);
    }

    public void FillDetailDataArchive(PlayerDetailData detail)
    {
        detail.Name = name.OrgValue;
        detail.YOB = YOB;
        detail.Height = height;
        detail.Weight = weight;
        detail.Store(attributes);
        detail.Weakfootability = weakfootability;
        detail.Influence = influence;
        detail.PreferredFoot = preferredFoot;
        detail.Positon.Clear();
        foreach (var place in position) detail.Positon.Add((int)place);
        detail.NationalityId = LocalArchivesManager.StaticArchive.GetNationStringID(nationality);
    }

    /// <summary>Takes over a stored record; one without a year of birth was never filled.</summary>
    public void LoadDetailDataArchive(PlayerDetailData? detail)
    {
        if (detail is not { YOB: > 0 }) return;
        if (detail.Name.Length > 0) name.OrgValue = name.StrKey = detail.Name;
        YOB = detail.YOB;
        height = detail.Height;
        weight = detail.Weight;
        attributes = detail.Values();
        weakfootability = detail.Weakfootability;
        influence = detail.Influence;
        preferredFoot = detail.PreferredFoot;
        position = [.. detail.Positon.Select(static p => (UIPosition)p)];
        nationality = LocalArchivesManager.StaticArchive.GetNationStringById(detail.NationalityId);
        targetRating = MainRating;
    }
}
